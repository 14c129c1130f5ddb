namespace Segno.Game;

/// <summary>Shows while a bar is within a part of its way, and grows as the bar goes on. Once passed it never comes back.</summary>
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
