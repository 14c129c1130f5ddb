namespace Segno.Game;

/// <summary>Settings for a fade of the song during a jump. They have no effect.</summary>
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
