namespace Segno.Game;

/// <summary>Asks the player a question, or tells something, over the present screen.</summary>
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

    /// <summary>Tells whether another question has been asked since.</summary>
    public int QuestionCount { get; private set; }

    /// <summary>Empty labels become "OK" and "No"; without an answer for no there is no such button.</summary>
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
