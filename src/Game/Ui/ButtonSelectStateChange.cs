namespace Segno.Game;

/// <summary>Lets a button shrink and come back before it acts.</summary>
public sealed class ButtonSelectStateChange : Component
{
    /// <summary>The one on the same object when none is set.</summary>
    [Authored] public Button? button;

    /// <summary>Seconds there, and as many back.</summary>
    [Authored] public float time = 0.1f;
    [Authored] public Vector3 vector3 = new(0.95f);
    [Authored] public Vector3 defualtVector3 = Vector3.One;

    /// <summary>The button is back in its place. Two quick presses raise it twice.</summary>
    [Authored] public Signal pressEvent { get; set; } = new();

    public void OnButtonClick()
    {
        EventsSender.Report(ReportedMoment.ButtonPressed);
        Tween.Scale(this, Transform, vector3, time).OnComplete(OnBackComplete);
    }

    public void OnBackComplete() => Tween.Scale(this, Transform, defualtVector3, time).OnComplete(OnReset);

    public void OnReset() => pressEvent.Raise();

    protected override void Awake()
    {
        button = button.OrNone() ?? SceneObject.Get<Button>();
        if (button != null) Listen(button.Clicked, OnButtonClick);
    }

    protected override void OnEnable() => Transform.LocalScale = defualtVector3;
}
