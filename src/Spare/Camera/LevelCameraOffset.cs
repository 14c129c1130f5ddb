/*
 * Looks up the camera follower when enabled, then adds the offset on each level-loaded event and
 * subtracts it on each level-unloaded event.
 */
namespace Segno.Game;

/// <summary>Moves the camera by an offset while its level is loaded.</summary>
[ForLevels]
public sealed class LevelCameraOffset : Component
{
    private CameraFollower? cf;

    [Authored] public Vector3 offset;

    public void ApplyOffset(LevelBase level) => Move(offset);

    /// <summary>
    /// Subtracts the field's present value, so `offset` must stay unchanged between loading and
    /// unloading to cancel out exactly.
    /// </summary>
    public void RemoveOffset(LevelBase level) => Move(-offset);

    protected override void OnEnable()
    {
        cf = LevelsController.INSTANCE.SceneObject.Find<CameraFollower>();
        Listen(LevelBase.LevelLoadedEvent, ApplyOffset);
        Listen(LevelBase.LevelUnloadedEvent, RemoveOffset);
    }

    private void Move(Vector3 by)
    {
        if (cf != null) cf.offset += by;
    }
}
