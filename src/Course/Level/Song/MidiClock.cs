namespace Segno.Game;

/// <summary>A clock that ticks 16 times per beat, but at most once per frame. After a long frame, the late ticks follow in the next frames.</summary>
internal sealed class MidiClock
{
    private float timeStep;

    /// <summary>The duration of a beat in seconds, not the number of beats per second.</summary>
    public float HitsPerSecond { get; private set; }

    private float On1_16Tick => HitsPerSecond / 16;

    /// <summary>Sets the tempo in beats per minute.</summary>
    public void SetTempo(float tempo) => HitsPerSecond = 60 / tempo;

    public void Begin(float offset) => timeStep = offset;

    /// <summary>Advances the clock by a frame. A tick may come up to `maxTriggerOffset` seconds early.</summary>
    public void Advance(float maxTriggerOffset, OnTickEvent tick)
    {
        timeStep += Clock.FrameTime;
        if (timeStep < On1_16Tick - maxTriggerOffset) return;
        timeStep -= On1_16Tick;
        tick.Raise(On1_16Tick - timeStep);
    }
}
