namespace Segno.Game;

/// <summary>Shows a question with the buttons "Yes" and "No".</summary>
public sealed partial class QuestionPrompt : Component
{
    private Action? _onYes;
    private Action? _onNo;

    [Authored] public Text QuestionText = null!;
    [Authored] public Button Yes = null!;
    [Authored] public Button No = null!;

    public static QuestionPrompt? INSTANCE => SceneSingleton<QuestionPrompt>.InstanceOrInactive;

    /// <summary>The control that was selected before the question appeared; null if there was none.</summary>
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

    // Hides the question, then runs the callback. In this order, the callback can ask a new question.
    private void Answer(ref Action? callback)
    {
        var call = callback;
        callback = null;
        Hide();
        call?.Invoke();
    }
}
