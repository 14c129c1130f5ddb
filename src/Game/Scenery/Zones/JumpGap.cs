namespace Segno.Game;

/// <summary>Notes how the song should fade over the gap of a jump. Nothing follows it yet.</summary>
[ForLevels]
public sealed class JumpGap : Component
{
    [Authored] public float inVolume;
    [Authored] public float outVolume;
    [Authored] public float inDuration = 0.5f;
    [Authored] public float outDuration = 0.5f;
    [Authored] public Ease inEase;
    [Authored] public Ease outEase;

    [SceneCallable] public void FadeVolumeOut() { }

    [SceneCallable] public void FadeVolumeIn() { }
}
