namespace Segno.Game;

/// <summary>Shows the parts of a road one after another.</summary>
[ForLevels]
public sealed class BackgroundColorChanger : Component
{
    private Routine? roadRoutine;

    [Authored] public List<MeshRenderer> roadParts = [];

    /// <summary>Seconds from one part to the next.</summary>
    [Authored] public float roadDuration = 0.52f;

    [SceneCallable] public void StartRoad() => roadRoutine = Run(ShowRoad());

    /// <summary>Hides all parts.</summary>
    [SceneCallable]
    public void StopAnim()
    {
        roadRoutine?.Stop();
        foreach (var part in roadParts)
            if (part != null) part.IsEnabled = false;
    }

    private IEnumerator ShowRoad()
    {
        foreach (var part in roadParts)
        {
            if (part != null) part.IsEnabled = true;
            yield return Wait.Seconds(roadDuration);
        }
    }
}
