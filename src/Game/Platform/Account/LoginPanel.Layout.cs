namespace Segno.Game;

// Creates the log-in page.
public sealed partial class LoginPanel
{
    [Template("Panel/LoginPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<LoginPanel>("LoginPanel", GameState.LOGIN_IN);
        var card = new Card(panel, "Log in");
        var help = card.Sheet.AddIconButton(Icon.Info, panel.ShowContent, color: Color.Clear).At(Translator.rightToLeft ? UiKit.TopRight : UiKit.TopLeft);
        help.SceneObject.Add<LayoutElement>(static element => element.IsIgnored = true);
        panel.content = card.AddText("Log in text").SceneObject.Add<UiAnimation>(static hint => (hint.fadeInOut, hint.ShowHideDuration) = (true, Style.Normal));

        panel.PhoneInputField = card.Column.AddInput("Phone number", Card.Inner);
        panel.PhoneInputField.Submitted += _ => panel.EndEditPhone();
        panel.sendCodeButton = card.Column.AddButton("Send code", panel.GetSmsCode, width: Card.Inner);
        panel.sendCodeText = panel.sendCodeButton.SceneObject.Find<Text>()!;

        panel.CodeInputField = card.Column.AddInput("Code from the message", Card.Inner);
        panel.CodeInputField.Submitted += _ => panel.EndEditCode();
        panel.loginButton = card.AddMain("Log in", panel.Login);
        panel.loginText = panel.loginButton.SceneObject.Find<Text>()!;
        card.AddClose(panel.CloseBtnCallBack);
        return panel.SceneObject;
    }
}
