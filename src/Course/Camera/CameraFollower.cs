/*
 * Moves the camera after the line in LateUpdate, but only while `FollowHero` is on and a current
 * level exists whose run is not completed. Start sets the target and keeps the inherited
 * `LerpSpeed`, which LevelLoaded then replaces for levels listed in `speedPerLevel`. Both switches
 * live in a singleton instead of the component, so CameraTrigger can set `FollowHero` without
 * holding a follower.
 */
namespace Segno.Game;

/// <summary>Makes the camera follow the line during a run.</summary>
public sealed class CameraFollower : ObjectFollower
{
    private Vector3 defaultLerpSpeed;

    [Authored] public SpeedPerLevel[] speedPerLevel = [];

    public static CameraFollower? Instance => SceneSingleton<CameraFollower>.Instance;

    public static bool FollowHero { get => Switches.Instance.FollowHero; set => Switches.Instance.FollowHero = value; }

    /// <summary>Whether the camera keeps following the line while a vehicle carries it.</summary>
    public static bool NeedFollowByVehicle { get => Switches.Instance.NeedFollowByVehicle; set => Switches.Instance.NeedFollowByVehicle = value; }

    protected override void Start()
    {
        // Must be read before LevelLoaded can run, because that method overwrites `LerpSpeed`.
        defaultLerpSpeed = LerpSpeed;
        target = GameCharacter.Instance?.HeroObject.Transform;
        Listen(LevelBase.LevelLoadedEvent, LevelLoaded);
    }

    protected override void LateUpdate()
    {
        if (!FollowHero || LevelsController.INSTANCE.CurrentLevel.OrNull() is not { IsRunCompleted: false } level) return;
        if (level.LiveHaracter() != null) base.LateUpdate();
        if (NeedFollowByVehicle) base.LateUpdate();
    }

    private void LevelLoaded(LevelBase level)
    {
        // Without this reset, a level without an entry would keep the speed of the level before
        // it.
        LerpSpeed = defaultLerpSpeed;
        foreach (var entry in speedPerLevel)
        {
            if (entry.level != level.LevelInAppName) continue;
            LerpSpeed = entry.lerpSpeed;
            // The first matching entry wins; later duplicates have no effect.
            return;
        }
    }

    /// <summary>How closely the camera follows the line in one level.</summary>
    public struct SpeedPerLevel
    {
        public LevelInAppName level;
        public Vector3 lerpSpeed;
    }

    private sealed class Switches : Singleton<Switches>
    {
        public bool FollowHero = true;
        public bool NeedFollowByVehicle;
    }
}
