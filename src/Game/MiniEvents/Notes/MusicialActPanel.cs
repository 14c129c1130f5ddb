/*
 * Runs the page of the notes event and its icon in the menu. Two indices from
 * MusicNoteActivityManager drive it: the running level, which counts the songs already done, and
 * the reward index, which counts those already paid. OnStarted refreshes the day, pays at most one
 * song and then draws the rows, so the page shows the state after the payment. Make builds the
 * rows once, and RefreshView only changes their contents.
 */
namespace Segno.Game;

/// <summary>The page of the music notes: four songs, what each pays, and the way to the shop.</summary>
public sealed class MusicialActPanel : UiAnimation
{
    /// <summary>
    /// In the order of Notes.activityLevels: the row number is also the index of the song, so that
    /// list needs at least as many entries.
    /// </summary>
    private readonly List<(Image Icon, Text Title)> rows = [];
    private Text leftDaysText = null!;
    private Text reward = null!;
    private Button buttonStart = null!;
    private SceneObject ShopRedDotObj = null!;

    private static MusicNoteActivityManager Notes => MusicNoteActivityManager.Instance;

    public void OnButtonPlayLevel() => Notes.PlayCurrentLevel();

    public void OnButtonOpenShop()
    {
        // Remembered for today, so RefreshView keeps the dot hidden when the page opens again on
        // the same day.
        Notes.SetClickedRedDotToday(true);
        ShopRedDotObj.IsActive = false;
        GameController.Instance.ChangeState(GameState.MusicialNotePanel, false);
    }

    public void OnButtonClosePanel()
    {
        PopupWindowController.SetReturnFlag();
        GameController.Instance.ChangeState(GameState.MENU);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Notes.isPlayingActivityLevel = false;
        // Comes before RefreshView, which reads the days left.
        Notes.RefreshDay();
        PayLevel();
        RefreshView();
    }

    // One song at each visit.
    private void PayLevel()
    {
        var paid = Notes.GetLevelRewardIndex();
        // A payment is due while fewer songs are paid than done. With 1 paid and 3 done, this
        // visit pays the second song and the next visit the third. The text is hidden when nothing
        // is due.
        reward.SceneObject.IsActive = paid < Notes.GetRunningLevelIndex();
        if (!reward.SceneObject.IsActive) return;
        Notes.SetLevelRewardIndex(paid + 1);
        // The first song pays 1 note, the second 2, and so on. The rows built in Make show the
        // same i + 1, so change both together.
        Notes.AddNotes(paid + 1);
        reward.Content = Translator.GetCounted("You get notes", paid + 1);
    }

    private void RefreshView()
    {
        var index = Notes.GetRunningLevelIndex();
        for (var i = 0; i < rows.Count; i++)
        {
            var (icon, title) = rows[i];
            title.Content = LevelsController.INSTANCE?.Level(Notes.activityLevels[i]).OrNone()?.Title ?? "";
            // Songs before the index are done, the one at the index is next, and later ones are
            // locked. An index of 1 gives a check, a play sign and two locks.
            icon.Sprite = UiKit.Picture(i < index ? "check" : i == index ? "play" : "lock");
            (icon.Color, title.Color) = (i == index ? Style.Accent : Style.QuietText, i > index ? Style.QuietText : Style.Text);
        }

        leftDaysText.Content = Translator.GetCounted("Days Text", Notes.leftDays);
        // After the last song the index equals the number of rows, and there is nothing left to
        // play.
        buttonStart.SceneObject.IsActive = index < rows.Count && Notes.leftDays > 0;
        ShopRedDotObj.IsActive = !Notes.IsClickedRedDotToday();
    }

    [Template("Prefab/Musicial/MusicialActPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialActPanel>("MusicialActPanel", GameState.MusicialActPanel);
        var card = new Card(panel, "Music notes");
        card.AddText("Play these songs perfectly, with all crowns and diamonds. Each pays notes for the shop.");
        // This count sets the number of rows, and with it the index at which the play button
        // disappears.
        for (var i = 0; i < 4; i++)
        {
            var row = card.Column.AddPill("Song", Card.Inner, 112);
            var icon = row.SceneObject.AddIcon(Icon.Lock, 52).AtStart(40);
            panel.rows.Add((icon, row.SceneObject.AddLabel("", bold: true).Within(400).AtStart(130)));
            row.SceneObject.AddRow().AtEnd(24).SceneObject.AddAmount(Icon.Music).Content = $"{i + 1}";
        }

        panel.reward = card.AddText("", color: Style.Crown);
        panel.leftDaysText = card.AddText("", Style.Small);
        panel.buttonStart = card.AddMain("Play", panel.OnButtonPlayLevel, Icon.Play);
        var shop = card.AddQuiet("Shop for notes", panel.OnButtonOpenShop, Icon.Music).AsFirstChoice();
        panel.ShopRedDotObj = shop.SceneObject.AddRedDot(30);
        card.AddClose(panel.OnButtonClosePanel);
        return panel.SceneObject;
    }

    /// <summary>The way here from the menu.</summary>
    [Template("Menu/Notes")]
    private static SceneObject MakeIcon() => EdgeIcon.Make("Notes", Icon.Music, GameState.MusicialActPanel, static icon =>
    {
        icon.IsDue = static () =>
        {
            // The first menu asks before it has told anybody that it is there.
            Notes.RefreshDay();
            return Notes.IsOpen;
        };
        // The same test as in PayLevel, so the icon announces a reward exactly while a visit would
        // pay one.
        icon.IsRewardWaiting = static () => Notes.GetLevelRewardIndex() < Notes.GetRunningLevelIndex();
    });
}
