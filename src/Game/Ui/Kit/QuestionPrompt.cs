namespace Segno.Game;

/// <summary>Asks a question with the answers yes and no.</summary>
public sealed partial class QuestionPrompt : Component
{
    private Action? _onYes;
    private Action? _onNo;

    [Authored] public Text QuestionText = null!;
    [Authored] public Button Yes = null!;
    [Authored] public Button No = null!;

    public static QuestionPrompt? INSTANCE => SceneSingleton<QuestionPrompt>.InstanceOrInactive;

    /// <summary>The control that was selected at the last call of <see cref="Show"/>; null if there was none.</summary>
    public SceneObject? lastSelectedObject { get; private set; }

    public void Show(string question, Action? onYes, Action? onNo)
    {
        QuestionText.Content = question;
        (_onYes, _onNo) = (onYes, onNo);
        lastSelectedObject = InterfaceInput.Selected;
        UIHelper.SelectObject(Yes.SceneObject);
        SceneObject.IsActive = true;
    }

    public void Hide() => SceneObject.IsActive = false;

    public void OnYes() => Answer(ref _onYes);

    public void OnNo() => Answer(ref _onNo);

    protected override void Start()
    {
        Listen(Yes.Clicked, OnYes);
        Listen(No.Clicked, OnNo);
    }

    // The prompt is hidden before the callback runs, because the callback may ask the next question.
    private void Answer(ref Action? callback)
    {
        var call = callback;
        callback = null;
        Hide();
        call?.Invoke();
    }
}
