namespace Segno.Game;

/// <summary>Ticks sixteen times a beat, once a frame at most; what long frames leave over comes with the next ones.</summary>
internal sealed class MidiClock
{
    private float timeStep;

    /// <summary>Seconds of a beat.</summary>
    public float HitsPerSecond { get; private set; }

    private float On1_16Tick => HitsPerSecond / 16;

    /// <summary>Beats a minute.</summary>
    public void SetTempo(float tempo) => HitsPerSecond = 60 / tempo;

    public void Begin(float offset) => timeStep = offset;

    /// <summary>A tick may come earlier than due by so many seconds.</summary>
    public void Advance(float maxTriggerOffset, OnTickEvent tick)
    {
        timeStep += Clock.FrameTime;
        if (timeStep < On1_16Tick - maxTriggerOffset) return;
        timeStep -= On1_16Tick;
        tick.Raise(On1_16Tick - timeStep);
    }
}
