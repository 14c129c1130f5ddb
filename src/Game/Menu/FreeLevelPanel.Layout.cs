/*
 * Builds the page and its entrance in code; the two meet only through the game state FREELEVE,
 * which the icon opens and for which the panel is made.
 */
namespace Segno.Game;

// Creates the page and its icon in the menu.
public sealed partial class FreeLevelPanel
{
    [Template("Panel/FreeLevelPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<FreeLevelPanel>("FreeLevelPanel", GameState.FREELEVE);
        var card = new Card(panel, "Song of the day");
        (card.Heading!.FontSize, card.Heading.Color, card.Heading.Depth) = (Style.Body, Style.AccentText, 0);
        // The title and the level stage start empty. `OnCreated` fills them through these two
        // fields once it has found the free level.
        panel.title = card.AddText("", 84, Style.Text);
        panel.title.IsBold = true;
        panel.parent = card.AddLevelStage();
        card.AddText("It is free today. Finish it with all diamonds, and it is yours for good.");
        card.AddMain("Take me there", panel.OnClickSelectLevel);
        card.AddClose(panel.Close);
        return panel.SceneObject;
    }

    // The icon is hidden if the player already owns the song.
    internal static SceneObject MakeIcon() => EdgeIcon.Make("FreeSong", Icon.Calendar, GameState.FREELEVE, static icon =>
        icon.IsDue = static () => LevelsButtonsController.FreeSongLevel is { } song && !LevelUnlockController.Instance.IsUnlockedPermanently(song));
}
