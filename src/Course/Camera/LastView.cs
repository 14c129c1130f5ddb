namespace Segno.Game;

/// <summary>
/// Moves the camera at the end of a run. The camera rises and shows more after a finish, and sinks after a fall.
/// </summary>
public sealed class LastView : Component
{
    private const float FinishSeconds = 2;
    private const float FinishZoom = 1.45f;
    private const float FallSeconds = 0.8f;

    private static readonly Vector3 Dip = new(0, -9, -1);

    protected override void Awake()
    {
        Listen(LevelBase.LevelReached100Event, Rise);
        Listen(LevelBase.LevelHeroKilled, Follow);
    }

    private static void Rise(LevelBase level)
    {
        if (CameraHolder.INSTANCE is not { } rig) return;
        // Z is the distance that the camera needs to slow down smoothly from the speed of the line.
        var glide = new Vector3(0, 1, Hero.SPEED / GameCharacter.DiagonalLength * FinishSeconds / 2);
        rig.AnimateLocalPos(rig.Transform.LocalPosition + glide, FinishSeconds, Ease.OutQuad, true, null);
        rig.AnimateScale(rig.ScaleContainer.Transform.LocalScale * FinishZoom, FinishSeconds, Ease.InOutSine);
    }

    private static void Follow(LevelBase level)
    {
        if (level.IsPlaying && CameraHolder.INSTANCE is { } rig && GameCharacter.Instance?.HeroObject.OrNull() is { HasFallen: true })
            rig.AnimateLocalPos(rig.Transform.LocalPosition + Dip, FallSeconds, Ease.OutQuad, true, null);
    }
}
