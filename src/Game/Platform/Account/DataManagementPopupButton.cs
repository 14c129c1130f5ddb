/*
 * Builds the consent page and stores the withdrawal after a confirmed question. `Clicked` only
 * asks; the stored choice stays as it is until the message box calls `OnConfirm`.
 */
namespace Segno.Game;

/// <summary>Lets the player withdraw the consent to the use of personal data.</summary>
public sealed class DataManagementPopupButton : Component
{
    [SceneCallable]
    public void Clicked()
    {
        if (!PluginManager.IsPluginManagerReady) return;
        var question = $"<b>{Translator.GetValidatedString("Don’t collect my data")}</b>\n\n{Translator.GetValidatedString("DataInfoPopup")}";
        // The heading contains bold tags, so `isRichText` must stay on, or they would show as
        // text.
        MessageBox.Instance.Show(question, OnConfirm, OnCancel, TextAnchor.MiddleCenter,
            Translator.GetString("Confirm"), Translator.GetString("Cancel"), isRichText: true);
    }

    private static void OnConfirm()
    {
        QVXGDPRUtils.Instance.setGDPRAgreedAdStayInformed(false);
        PMNativeUtils.ConsentChange(false);
    }

    /// <summary>
    /// Cancelling leaves the stored choice as it was, so there is nothing to undo.
    /// </summary>
    private static void OnCancel() { }

    [Template("Panel/DataManagementPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel("DataManagementPanel", GameState.DATA_MANAGEMENT);
        var card = new Card(panel, "Consent title");
        card.AddModel(Icon.Lock);
        card.AddText("Consent text");
        card.AddQuiet("Don’t collect my data", panel.SceneObject.Add<DataManagementPopupButton>().Clicked).AsFirstChoice();
        card.AddClose();
        return panel.SceneObject;
    }
}
