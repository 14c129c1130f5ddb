/*
 * Builds the waiting screen in code and fills the fields that the other half of the class updates:
 * the ring, the time, the amount and the close button. The texts start empty, because `OnEnable`
 * and the countdown signal write them.
 */
namespace Segno.Game;

// Builds the panel.
public sealed partial class EnergyRestorePanel
{
    private const float RingSize = 484;

    [Template("Panel/EnergyRestorePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<EnergyRestorePanel>("EnergyRestorePanel", GameState.ENERGYRESTORE_PANEL);
        var card = new Card(panel, "Cubes");
        var picture = card.AddSubject(RingSize + 40);
        picture.AddPicture("glow", 700, 700, Style.Cube.WithAlpha(0.25f));
        // Must be added before the disc, which covers its middle. The disc measures 484 - 42 =
        // 442, so a band of 21 stays visible all round.
        panel.process = picture.AddRing(RingSize, Style.Cube);
        // The dark disc keeps the texts readable in front of a bright sky.
        picture.AddPicture("round", RingSize - 42, RingSize - 42, new(0.05f, 0.09f, 0.2f));
        ItemModel.Add(picture, Icon.Cube, 200).SceneObject.RectTransform.AnchoredPosition = new(0, 92);
        panel.addCount = picture.AddLabel("", Style.Title, bold: true).At(UiKit.Middle, 0, -76);
        panel.text = picture.AddLabel("", color: Style.QuietText).Within(RingSize - 200).At(UiKit.Middle, 0, -160);

        var video = card.Column.Add<WatchVideoBtn>(static made => made.RewardType = WatchVideoRewardType.RECHARGE_ENERGY_NEW);
        panel.addButtonCount = card.AddMain("page button", video.WatchVideo, Icon.Video).SceneObject.Find<TextTranslator>();
        // Kept in a field because `OnEnable` hides this button and shows it again after
        // `BackDelay`. `CloseThis` ignores calls while it is hidden.
        panel.backButton = card.AddClose(panel.CloseThis);
        return panel.SceneObject;
    }
}
