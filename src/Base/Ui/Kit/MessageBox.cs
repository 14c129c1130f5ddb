namespace Segno.Game;

/// <summary>Shows the player a question or a message over the current screen.</summary>
public sealed class MessageBox : Singleton<MessageBox>
{
    public TextAnchor textAnchor { get; private set; }
    public string question { get; private set; } = "";
    public string yesText { get; private set; } = "";
    public string noText { get; private set; } = "";
    public bool isRichText { get; private set; }
    public bool isShowNo { get; private set; } = true;
    public bool isShowCloseIcon { get; private set; }
    public Action? onYes { get; private set; }
    public Action? onNo { get; private set; }

    /// <summary>The number of questions since the start of the game.</summary>
    public int QuestionCount { get; private set; }

    /// <summary>Shows a question. The buttons are "OK" and "No" by default. If `onNo` is null, there is no "No" button.</summary>
    public void Show(string question, Action? onYes, Action? onNo = null,
        TextAnchor textAnchor = TextAnchor.MiddleCenter, string yesText = "", string noText = "",
        bool isRichText = false, bool isShowCloseIcon = false, bool isShowNo = true)
    {
        this.question = question;
        this.onYes = onYes;
        this.onNo = onNo;
        this.textAnchor = textAnchor;
        this.yesText = yesText;
        this.noText = noText;
        this.isRichText = isRichText;
        this.isShowCloseIcon = isShowCloseIcon;
        this.isShowNo = isShowNo;
        QuestionCount++;
        GameController.Instance.ChangeState(GameState.QUESTION_POP_UP, false);
    }
}
