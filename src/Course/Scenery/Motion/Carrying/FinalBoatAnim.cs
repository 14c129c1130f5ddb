/*
 * Saves the poses of the boat and the line's head when `StopHero` is called, then in each
 * `LateUpdate` applies the boat's change since that moment to the head. The head is not attached
 * to the boat, so clearing `animateMe` is enough to let go of it.
 */
namespace Segno.Game;

/// <summary>Takes the line aboard at the end of a level. Until the level is reset, the line's head moves and rotates with the boat.</summary>
[ForLevels]
[IgnoredMembers("StopLine")]
public sealed class FinalBoatAnim : Component
{
    private Transform? player;
    private Vector3 boatPosOrigin;
    private Vector3 heroPosOrigin;
    private Quaternion boatRotOrigin;
    private Quaternion heroRotOrigin;
    private bool animateMe;

    [Authored] public SceneObject? boat;

    [SceneCallable]
    public void StopHero()
    {
        // Without a boat, the line is not stopped either.
        if (boat == null || GameCharacter.Instance is not { } line) return;
        line.StopHaracter(false);
        player = line.HeroObject.Transform;
        (boatPosOrigin, boatRotOrigin) = (boat.Transform.Position, boat.Transform.Rotation);
        (heroPosOrigin, heroRotOrigin) = (player.Position, player.Rotation);
        animateMe = true;
        line.StopTheLine();
    }

    public void ResetParent(LevelBase level) => animateMe = false;

    protected override void OnEnable() => Listen(LevelBase.LevelResetedEvent, ResetParent);

    protected override void LateUpdate()
    {
        if (!animateMe || player == null || boat == null) return;
        var turn = boat.Transform.Rotation * Quaternion.Inverse(boatRotOrigin);
        // The boat's rotation does not swing the head around the boat: if the boat moves 2 units
        // and turns 90 degrees, the head still shifts by 2 units.
        player.SetPose(heroPosOrigin + boat.Transform.Position - boatPosOrigin, heroRotOrigin * turn);
    }
}
