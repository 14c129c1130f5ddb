namespace Segno.Game;

/// <summary>A head that dies in its own way: from its start on, no cubes burst from the line.</summary>
public sealed class AlternativeHead : Component
{
    protected override void Start()
    {
        if (HitEffect.INSTANCE is { } burst) burst.alternativeDeathSeq = true;
    }
}
