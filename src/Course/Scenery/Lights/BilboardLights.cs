namespace Segno.Game;

/// <summary>Shows one billboard after another, and can set a light to the colour of each.</summary>
[ForLevels]
public sealed class BilboardLights : Component
{
    private Routine? cycleRoutine;

    /// <summary>The billboards in the order of their appearance.</summary>
    [Authored] public List<SceneObject> bilboardsList = [];
    [Authored] public List<Color> lightColors = [];
    [Authored] public Light? bilLight;
    [Authored] public bool useLight = true;

    /// <summary>Seconds for which each billboard is visible. The last one stays twice as long.</summary>
    [Authored] public float switchTime = 0.6f;

    [SceneCallable]
    public void PlayLights(bool on)
    {
        if (!on)
        {
            cycleRoutine?.Stop();
            return;
        }

        if (useLight && bilboardsList.Count != lightColors.Count) Log.Error("n.o. objects in bilboard list should be equal to n.o colors in lightColors");
        cycleRoutine = Run(Cycle());
    }

    private IEnumerator Cycle()
    {
        while (true)
        {
            for (var i = 0; i < bilboardsList.Count; i++)
            {
                for (var other = 0; other < bilboardsList.Count; other++) bilboardsList[other].IsActive = other == i;
                if (useLight && bilLight != null && i < lightColors.Count) bilLight.Color = lightColors[i];
                yield return Wait.Seconds(switchTime);
            }

            yield return Wait.Seconds(switchTime);
        }
    }
}
