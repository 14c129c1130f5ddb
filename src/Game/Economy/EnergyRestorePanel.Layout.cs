namespace Segno.Game;

// Builds the panel.
public sealed partial class EnergyRestorePanel
{
    private const float RingSize = 400;

    [Template("Panel/EnergyRestorePanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<EnergyRestorePanel>("EnergyRestorePanel", GameState.ENERGYRESTORE_PANEL);
        var card = new Card(panel, "Cubes");
        var picture = card.AddSubject(RingSize + 40);
        picture.AddPicture("glow", 700, 700, Style.Cube.WithAlpha(0.25f));
        panel.process = picture.AddRing(RingSize, Style.Cube);
        panel.addCount = picture.AddLabel("", Style.Title, bold: true).At(UiKit.Middle, 0, 40);
        panel.text = picture.AddLabel("", color: Style.QuietText).Within(RingSize - 100).At(UiKit.Middle, 0, -70);

        var video = card.Column.Add<WatchVideoBtn>(static made => made.RewardType = WatchVideoRewardType.RECHARGE_ENERGY_NEW);
        panel.addButtonCount = card.AddMain("page button", video.WatchVideo, Icon.Video).SceneObject.Find<TextTranslator>();
        panel.backButton = card.AddClose(panel.CloseThis);
        return panel.SceneObject;
    }
}
