/*
 * Builds the button's face and hands its price row and label to the component, whose RefreshView
 * fills them.
 */
namespace Segno.Game;

// Creates the button, which shows the price with a coin.
public sealed partial class UnlockLevelBtn
{
    internal static SceneObject Make(SceneObject parent)
    {
        var face = parent.AddBlock("Coins", 270, 112);
        // Does nothing here, because Awake attaches Clicked, also on copies.
        face.MakeButton(static () => { });
        var row = face.SceneObject.AddRow(16).SceneObject;
        row.AddIcon(Icon.Coin, 52, Style.Coin);
        face.SceneObject.Add<UnlockLevelBtn>(button => (button.gemsContent, button.gemPriceText) = (row, row.AddLabel("", Style.Body, bold: true)));
        return face.SceneObject;
    }
}
