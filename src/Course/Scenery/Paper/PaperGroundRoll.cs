namespace Segno.Game;

/// <summary>Turns over the parts of a paper strip one after another.</summary>
[ForLevels]
public sealed class PaperGroundRoll : Component
{
    private bool isInited;

    /// <summary>Text that the names of the parts contain. If it is empty, this object and all active objects below it rotate.</summary>
    [Authored] public string animationHolderName = "";

    /// <summary>Level time in seconds at which the first part starts. Each other part starts when the previous part has finished.</summary>
    [Authored] public float triggerTime;
    [Authored] public float rotateDuration = 1;
    [Authored] public Quaternion endRotQuaternion = Quaternion.Identity;
    [Authored] public Quaternion startRotQuaternion = Quaternion.Identity;
    [Authored] public Ease rotationEase;

    public List<LocalRotAnimator> paperParts { get; } = [];

    public void Init()
    {
        if (isInited) return;
        isInited = true;
        foreach (var (i, part) in PaperGround.PartsOf(SceneObject, animationHolderName).Index())
        {
            part.LocalRotation = startRotQuaternion;
            paperParts.Add(part.SceneObject.Add<LocalRotAnimator>(turn =>
            {
                turn.TriggerTime = triggerTime + i * rotateDuration;
                turn.duration = rotateDuration;
                turn.ease = rotationEase;
                turn.Local = true;
                turn.End = Maths.ToEuler(endRotQuaternion);
                turn.EndValueType = AnimationEndValueType.NEW;
                turn.RotateModeValue = RotateMode.Fast;
            }));
        }
    }

    protected override void Awake() => Init();
}
