namespace Segno.Game;

/// <summary>
/// Shows an object while a progress bar is between two values, and scales it up as the bar fills. `reachedMax` is true while the bar is above the
/// upper value.
/// </summary>
internal sealed class ObjectsOnPercents(float minPercent, float maxPercent, SceneObject content)
{
    private const float scaleMin = 0.4f;

    public bool reachedMax { get; private set; }

    public void UpdateOnPercent(float share)
    {
        content.Transform.LocalScale = new(Maths.Lerp(scaleMin, 1, Maths.SafeRatio(share - minPercent, maxPercent - minPercent)));
        content.IsActive = minPercent <= share && share <= maxPercent;
        reachedMax = share > maxPercent;
    }
}
