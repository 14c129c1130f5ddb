namespace Segno.Game;

/// <summary>A gauge for a part of the song. It moves forwards at each precise tap and backwards at each imprecise tap.</summary>
[ForLevels]
public sealed class DiamontFillar : Component
{
    private LevelBase? level;
    private Vector3 startPos;
    private Vector3 currentPos;
    private int tapCounter;

    /// <summary>Level times of the expected taps, in seconds.</summary>
    [Authored] public List<float> TapTimes = [];

    /// <summary>Tolerance in seconds: how early or late a precise tap may be.</summary>
    [Authored] public float tapOffset;
    [Authored] public Transform cog1 = null!;
    [Authored] public Transform cog2 = null!;
    [Authored] public float cogRotDuration = 0.5f;
    [Authored] public float moveSpeed = 1;

    /// <summary>Movement of the gauge at each precise tap. An imprecise tap moves the gauge back by the same vector.</summary>
    [Authored] public Vector3 moveVector = Vector3.UnitY;

    /// <summary>Number of precise taps minus the number of imprecise taps.</summary>
    public int perfectTaps { get; private set; }

    private float StartTime => TapTimes.Count > 0 ? TapTimes[0] - tapOffset : float.PositiveInfinity;

    protected override void Awake() => startPos = currentPos = Transform.LocalPosition;

    protected override void Update()
    {
        if (level == null)
        {
            level = LevelsController.INSTANCE.CurrentLevel;
            if (level == null) return;
            Listen(level.OnInputRecived, Judge);
        }

        if (tapCounter > 0 && level.CurrentTime < StartTime)
        {
            tapCounter = 0;
            perfectTaps = 0;
            currentPos = startPos;
        }

        Transform.LocalPosition = Maths.MoveTowards(Transform.LocalPosition, currentPos, moveSpeed * Clock.FrameTime);
    }

    private void Judge(float time)
    {
        if (time < StartTime || tapCounter >= TapTimes.Count) return;
        var step = Math.Abs(TapTimes[tapCounter] - time) < tapOffset ? 1 : -1;
        tapCounter++;
        perfectTaps += step;
        currentPos += step * moveVector;
        Turn(cog1, 90);
        Turn(cog2, -90);
    }

    private void Turn(Transform cog, float angle)
    {
        Tween.KillAll(cog);
        Tween.LocalRotation(this, cog, new Vector3(0, 45, perfectTaps * angle), cogRotDuration);
    }
}
