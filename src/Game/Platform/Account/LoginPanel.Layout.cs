/*
 * Builds the log-in card: a model, a hint that the help button fades in, and two trays, one for
 * the phone number and one for the code. `Make` also fills the fields that the logic of
 * `LoginPanel` reads, such as both inputs, buttons and labels, so they must be assigned before the
 * page is used. Submitting a field and pressing its button lead to the same request.
 */
namespace Segno.Game;

// Creates the log-in page.
public sealed partial class LoginPanel
{
    private const float ViewHeight = 360;
    /// <summary>
    /// Space at the sides of a tray. `FieldWidth` subtracts it twice, so that the field and the
    /// button fit inside.
    /// </summary>
    private const float GroupInset = 24;

    // The width in units of a field and its button, which stand on a tray together.
    private const float FieldWidth = Card.Inner - 2 * GroupInset;

    [Template("Panel/LoginPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<LoginPanel>("LoginPanel", GameState.LOGIN_IN);
        var card = new Card(panel, "Log in");
        var model = card.AddSubject(ViewHeight).AddScene(90, 62);
        model.AddIsland(default, new(2.4f, 2.4f));
        model.AddPhone(new(0, 0.1f, 0)).Float(0.06f, 3);
        var help = card.Sheet.AddIconButton(Icon.Info, panel.ShowContent, color: Color.Clear).At(Translator.rightToLeft ? UiKit.TopRight : UiKit.TopLeft);
        // The help button sits in a corner of the sheet, so the layout must not line it up with
        // the other items.
        help.SceneObject.Add<LayoutElement>(static element => element.IsIgnored = true);
        panel.content = card.AddText("Log in text").SceneObject.Add<UiAnimation>(static hint => (hint.fadeInOut, hint.ShowHideDuration) = (true, Style.Normal));

        var phone = AddGroup(card);
        panel.PhoneInputField = phone.AddInput("Phone number", FieldWidth);
        panel.PhoneInputField.Submitted += _ => panel.EndEditPhone();
        panel.sendCodeButton = phone.AddButton("Send code", panel.GetSmsCode, width: FieldWidth);
        panel.sendCodeText = panel.sendCodeButton.SceneObject.Find<Text>()!;

        var code = AddGroup(card);
        panel.CodeInputField = code.AddInput("Code from the message", FieldWidth);
        panel.CodeInputField.Submitted += _ => panel.EndEditCode();
        panel.loginButton = code.AddButton("Log in", panel.Login, main: true, width: FieldWidth).AsFirstChoice();
        panel.loginText = panel.loginButton.SceneObject.Find<Text>()!;
        card.AddClose(panel.CloseBtnCallBack);
        return panel.SceneObject;
    }

    // Adds a tray for a field and the button that belongs to it.
    private static SceneObject AddGroup(Card card)
    {
        var group = card.Column.AddTray("Group", Card.Inner, 0).SceneObject;
        group.Add<ColumnLayout>(static column =>
        {
            column.Anchor = TextAnchor.MiddleCenter;
            column.FitsContent = true;
            column.Spacing = new(0, GroupInset);
            // The last side gets 8 units more than the others, 32 instead of 24.
            column.Padding = new(GroupInset, GroupInset, GroupInset, GroupInset + 8);
        });
        return group;
    }
}
