// An event of a beat clock, with a value in seconds or beats.
global using OnTickEvent = Segno.Engine.Signal<float>;
