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

    /// <summary>One animation of a container. Kinds with a single value use the z of their vectors.</summary>
    [Authored]
    public sealed class AnimParameters
    {
        /// <summary>Moves along a world axis even in an interface.</summary>
        public bool precedenceUseTransform;

        /// <summary>Where in the sequence an inserted one begins.</summary>
        public float insertPosition;
        public AddType addType;
        public AnimType animType;
        public RotateMode rotateMode;

        /// <summary>Delay before it.</summary>
        public float startTime;

        /// <summary>Inserted ones of 0 seconds last until the end of what the sequence has by then.</summary>
        public float duration = 1;

        /// <summary>The duration means units a second.</summary>
        public bool durationIsSpeed;
        public Ease animEase;
        public int loopCount;
        public LoopKind loopType;
        public bool overrideStartVal = true;
        public Vector3 startValue;
        public Vector3 endValue;

        /// <summary>Gives the end value anew at each start.</summary>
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
