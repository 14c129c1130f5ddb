namespace Segno.Game;

/// <summary>Makes a pressed button shrink and grow back, and then raises `pressEvent`.</summary>
public sealed class ButtonSelectStateChange : Component
{
    /// <summary>The button; null for the button on the same object.</summary>
    [Authored] public Button? button;

    /// <summary>The seconds in which the button shrinks, and also those in which it grows back.</summary>
    [Authored] public float time = 0.1f;
    [Authored] public Vector3 vector3 = new(0.95f);
    [Authored] public Vector3 defualtVector3 = Vector3.One;

    /// <summary>Raised when the pressed button has shrunk and grown back.</summary>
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
        button = button.OrNull() ?? SceneObject.Get<Button>();
        if (button != null) Listen(button.Clicked, OnButtonClick);
    }

    protected override void OnEnable() => Transform.LocalScale = defualtVector3;
}
