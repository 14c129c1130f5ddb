// An event of a beat clock. Its value is a time in seconds or beats.
global using OnTickEvent = Segno.Engine.Signal<float>;
