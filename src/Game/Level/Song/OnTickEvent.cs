// A beat clock's signal, with one number of seconds or beats.
global using OnTickEvent = Segno.Engine.Signal<float>;
