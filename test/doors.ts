/** For tests that go from one feature to another: all doors stand open, as in the running game. */
import '../src/game/game';
