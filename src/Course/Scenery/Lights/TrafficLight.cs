namespace Segno.Game;

/// <summary>Lets the trail of a moving light blink: visible for a while, then hidden.</summary>
[ForLevels]
[IgnoredMembers("StopFading")]
public sealed class TrafficLight : Component
{
    private TrailRenderer? trail;
    private Routine? blinkRoutine;
    private float trailTime;

    /// <summary>Whether to write each change to the log.</summary>
    [Authored] public bool DEBUG;

    [Authored] public bool isBlinking = true;

    /// <summary>The trail is visible for this number of seconds, and then hidden for the same time.</summary>
    [Authored] public float fadeRepeatTime = 0.4f;

    [SceneCallable]
    public void InitLights()
    {
        if (trail != null) blinkRoutine = Run(Blink(trail));
    }

    /// <summary>Stops the blinking and keeps the current state of the trail.</summary>
    [SceneCallable] public void StopLights() => blinkRoutine?.Stop();

    protected override void Start()
    {
        trail = SceneObject.Get<TrailRenderer>();
        if (trail != null) trailTime = trail.Lifetime;
        InitLights();
    }

    private IEnumerator Blink(TrailRenderer light)
    {
        for (var isWhole = true; isBlinking; isWhole = !isWhole)
        {
            light.Lifetime = isWhole ? trailTime : 0;
            if (DEBUG) Log.Info($"Current tail time = {light.Lifetime}");
            yield return Wait.Seconds(fadeRepeatTime);
        }
    }
}
