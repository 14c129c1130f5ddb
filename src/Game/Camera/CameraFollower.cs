namespace Segno.Game;

/// <summary>Keeps the camera behind the line while a run lasts.</summary>
public sealed class CameraFollower : ObjectFollower
{
    public static bool FollowHero { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    /// <summary>A vehicle carries the line, and the camera follows that.</summary>
    public static bool NeedFollowByVehicle { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    [Authored] public SpeedPerLevel[] speedPerLevel = [];

    public static CameraFollower? Instance => SceneSingleton<CameraFollower>.Instance;

    /// <summary>How closely the camera follows in one level.</summary>
    public struct SpeedPerLevel
    {
        public LevelInAppName level;
        public Vector3 lerpSpeed;
    }
}
