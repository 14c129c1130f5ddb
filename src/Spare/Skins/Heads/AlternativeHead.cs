namespace Segno.Game;

/// <summary>A head with its own death animation. It disables the cubes that otherwise burst from the line.</summary>
public sealed class AlternativeHead : Component
{
    protected override void Start()
    {
        if (HitEffect.INSTANCE is { } burst) burst.alternativeDeathSeq = true;
    }
}
