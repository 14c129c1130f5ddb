namespace Segno.Game;

/// <summary>Two pairs of police lights that flash alternately.</summary>
[ForLevels]
public sealed class PoliceLights : Component
{
    private const float Beat = 0.2f;

    private Routine? alternateRoutine;

    /// <summary>The lamps: first those of one pair, then those of the other.</summary>
    [Authored] public List<MeshRenderer>? lights;

    [SceneCallable]
    public void PlayLights(bool on)
    {
        alternateRoutine?.Stop();
        alternateRoutine = on ? Run(Alternate()) : null;
    }

    private IEnumerator Alternate()
    {
        for (var flag = false; ; flag = !flag)
        {
            if (lights is { Count: >= 4 })
                for (var i = 0; i < 4; i++) lights[i].IsEnabled = i < 2 == flag;
            yield return Wait.Seconds(Beat);
        }
    }
}
