namespace Segno.Game;

/// <summary>Two pairs of police lights that flash alternately.</summary>
[ForLevels]
public sealed class PoliceLights : Component
{
    private const float Beat = 0.2f;

    private Routine? alternateRoutine;
    private bool stopRequested;

    /// <summary>The four lamps: the first pair, then the second pair.</summary>
    [Authored] public List<MeshRenderer>? lights;

    /// <summary>Starts or stops the flashing. After a stop, the lamps keep their last state.</summary>
    [SceneCallable]
    public void PlayLights(bool on)
    {
        stopRequested = !on;
        if (on) alternateRoutine = Run(Alternate());
        else alternateRoutine?.Stop();
    }

    private IEnumerator Alternate()
    {
        for (var flag = false; !stopRequested; flag = !flag)
        {
            if (lights is { Count: >= 4 })
                for (var i = 0; i < 4; i++) lights[i].IsEnabled = i < 2 == flag;
            yield return Wait.Seconds(Beat);
        }
    }
}
