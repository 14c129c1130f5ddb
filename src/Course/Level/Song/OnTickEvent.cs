// An event of a clock for MIDI tracks. Its value is a time in seconds.
global using OnTickEvent = Segno.Engine.Signal<float>;
