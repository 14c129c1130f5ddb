namespace Segno.Game;

public sealed partial class AnimContainer
{
    public enum AddType { Append = 0, Join = 1, Prepend = 2, Insert = 3 }

    public enum AnimType
    {
        LocalPosition = 0, LocalPositionX = 1, LocalPositionY = 2, LocalPositionZ = 3,
        Position = 4, PositionX = 5, PositionY = 6, PositionZ = 7,
        Scale = 8, RotateVector = 9, RotateQuaternion = 10, FadeImageOrGroup = 11,
        ShakePosition = 12, ShakeRotation = 13, ShakeScale = 14, LightIntensity = 15, SizeDelta = 16,
    }

    /// <summary>One animation of a container. `FadeImageOrGroup` and `LightIntensity` use only the z component of the vectors.</summary>
    [Authored]
    [IgnoredMembers("animName", "moveUpInEditor", "moveDownInEditor", "startTimeEnd")]
    public sealed class AnimParameters
    {
        /// <summary>
        /// Whether `PositionX` and `PositionY` move an object of the interface along the world's axes instead of relative to its anchors.
        /// </summary>
        public bool precedenceUseTransform;

        /// <summary>Position in the sequence at which the animation is inserted, in seconds. Only for <see cref="AddType.Insert"/>.</summary>
        public float insertPosition;
        public AddType addType;
        public AnimType animType;
        public RotateMode rotateMode;

        /// <summary>Delay before the animation, in seconds.</summary>
        public float startTime;

        /// <summary>Duration in seconds. An inserted animation with a duration of 0 lasts until the current end of the sequence.</summary>
        public float duration = 1;

        /// <summary>Whether <see cref="duration"/> is a speed in units or degrees a second. Fades, shakes and changes of light always use a duration.</summary>
        public bool durationIsSpeed;
        public Ease animEase;
        public int loopCount;
        public LoopKind loopType;
        public bool overrideStartVal = true;
        public Vector3 startValue;
        public Vector3 endValue;

        /// <summary>If set, an animation of position, scale or rotation takes its `endValue` from this object at each start.</summary>
        public Transform? endValueTrans;
        public Vector3 shakeStrength = new(1, 1, 0);
        public int shakeVibrato = 10;
        public float shakeRandomness = 90;

        public Signal OnStart { get; set; } = new();
        public Signal OnEnd { get; set; } = new();
        public Signal OnStopOrKill { get; set; } = new();

        public static AnimParameters Scaling(float from, float to, float seconds, Ease ease, float delay = 0) =>
            new() { animType = AnimType.Scale, startTime = delay, duration = seconds, animEase = ease, startValue = new(from), endValue = new(to) };
    }
}
