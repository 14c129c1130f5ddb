namespace Segno.Game;

/// <summary>Asks the player a question, or tells something, over the present screen.</summary>
public sealed class MessageBox : Singleton<MessageBox>
{
    public void Show(string question, Action? onYes, Action? onNo = null, TextAnchor textAnchor = TextAnchor.MiddleCenter, string yesText = "", string noText = "",
        bool isRichText = false, bool isShowCloseIcon = false, bool isShowNo = true) => throw new NotImplementedException();
}
