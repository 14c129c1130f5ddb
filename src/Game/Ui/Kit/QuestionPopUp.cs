/*
 * Shows the question that `MessageBox.Instance` holds, and reports the player's answer to its
 * callbacks. Enabling the panel copies the stored values into the labels and buttons through
 * `ShowStored` and `Show`. The handlers of the buttons all end in `Answer`, which runs the
 * callback and then either loads the next stored question or closes the game state.
 */
namespace Segno.Game;

/// <summary>The popup for questions and messages of <see cref="MessageBox"/>.</summary>
public sealed partial class QuestionPopUp : UiAnimation
{
    private Action? onYes;
    private Action? onNo;

    [Authored] public Text questionText { get; set; } = null!;
    [Authored] public SceneObject buttonYes { get; set; } = null!;
    [Authored] public SceneObject buttonNo { get; set; } = null!;
    [Authored] public Image buttonClose { get; set; } = null!;

    public void Show(string question, Action? yes, Action? no, TextAnchor textAnchor,
        string yesText, string noText, bool isRichText, bool isShowCloseIcon, bool isShowNo)
    {
        SetLabel(buttonYes, yesText, "OK");
        SetLabel(buttonNo, noText, "No");
        // "No" needs both a callback and `isShowNo`. Its state also picks the model: with `no`
        // null, the exclamation mark appears even if `isShowNo` is true.
        buttonNo.IsActive = no is not null && isShowNo;
        (questionMark.SceneObject.IsActive, noticeMark.SceneObject.IsActive) = (buttonNo.IsActive, !buttonNo.IsActive);
        buttonClose.SceneObject.IsActive = isShowCloseIcon;
        questionText.Content = question;
        questionText.Anchor = textAnchor;
        questionText.IsRich = isRichText;
        (onYes, onNo) = (yes, no);
    }

    [SceneCallable] public void YesClicked() => Answer(onYes);

    [SceneCallable]
    public void NoClicked()
    {
        CommonUtils.Log(onNo is null ? "[QuestionPopUp][NoClicked] _onNo == null" : "[QuestionPopUp][NoClicked] _onNo != null");
        Answer(onNo);
    }

    /// <summary>
    /// Closing counts as "No", so `onNo` runs even when `isShowNo` has hidden that button.
    /// </summary>
    [SceneCallable] public void CloseButton() => NoClicked();

    [SceneCallable] public void CloseUI() => NoClicked();

    protected override void OnEnable() => ShowStored();

    protected override void OnDisable() { }

    private static void SetLabel(SceneObject button, string text, string defaultKey)
    {
        // The search includes inactive objects because "No" may still be hidden from the previous
        // question when its label is set.
        if (button.Find<Text>(includeInactive: true) is { } label) label.Content = text.Length > 0 ? text : Translator.GetValidatedString(defaultKey, false);
    }

    private void ShowStored()
    {
        var box = MessageBox.Instance;
        Show(box.question, box.onYes, box.onNo, box.textAnchor, box.yesText, box.noText, box.isRichText, box.isShowCloseIcon, box.isShowNo);
    }

    // Runs the action of the pressed button and closes the popup. If the action asks a new question, the popup stays open and shows it.
    private void Answer(Action? answer)
    {
        var asked = MessageBox.Instance.QuestionCount;
        try
        {
            answer?.Invoke();
        }
        finally
        {
            // In `finally`, so that a callback that throws cannot leave the answered question
            // open. A count of 4 before and 5 after the callback means a new question.
            if (MessageBox.Instance.QuestionCount != asked) ShowStored();
            else GameController.Instance.CloseState(GameState.QUESTION_POP_UP, true);
        }
    }
}
