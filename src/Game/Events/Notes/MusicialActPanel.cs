namespace Segno.Game;

/// <summary>The page of the music notes: four songs, what each pays, and the way to the shop.</summary>
public sealed class MusicialActPanel : UiAnimation
{
    private const int Songs = 4;

    private SongSteps steps = null!;
    private Text leftDaysText = null!;
    private Text task = null!;
    private Text reward = null!;
    private Button buttonStart = null!;
    private SceneObject ShopRedDotObj = null!;

    private static MusicNoteActivityManager Notes => MusicNoteActivityManager.Instance;

    public void OnButtonPlayLevel() => Notes.PlayCurrentLevel();

    public void OnButtonOpenShop()
    {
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
        Notes.RefreshDay();
        // One song at each visit.
        ShowReward(Notes.PayLevel());
        RefreshView();
    }

    private void ShowReward(int notes)
    {
        reward.SceneObject.IsActive = notes > 0;
        task.SceneObject.IsActive = notes == 0;
        reward.Content = Translator.GetCounted("You get notes", notes);
    }

    private void RefreshView()
    {
        var index = Notes.GetRunningLevelIndex();
        steps.Show(index, static song => Notes.activityLevels.ElementAtOrDefault(song));
        var isInTime = Notes.leftDays > 0;
        // Behind the two weeks only what was done is still of interest.
        for (var song = index; song < Songs; song++) steps[song].SceneObject.IsActive = isInTime;
        leftDaysText.Content = Notes.HasSongs ? Translator.GetCounted("Days Text", Notes.leftDays) : "";
        buttonStart.SceneObject.IsActive = Notes.HasSongs;
        task.Content = Translator.GetString(buttonStart.SceneObject.IsActive
            ? "Play these songs from here, with all crowns and diamonds. Each pays notes for the shop."
            : "Your notes still buy something in the shop.");
        ShopRedDotObj.IsActive = !Notes.IsClickedRedDotToday();
    }

    [Template("Prefab/Musicial/MusicialActPanel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<MusicialActPanel>("MusicialActPanel", GameState.MusicialActPanel);
        var card = new Card(panel, "Music notes");
        card.AddPicture(Icon.Music, Style.Accent);
        panel.task = card.AddText("");
        panel.reward = card.AddText("", Style.Heading, Style.Crown);
        panel.steps = new(card.Column, Songs);
        for (var i = 0; i < Songs; i++) panel.steps.AddEnd(i, 160).AddAmount(Icon.Music).Content = $"{i + 1}";
        var foot = card.AddSpace(84);
        var balance = foot.AddRow().AtStart(0).SceneObject;
        balance.Add<MusicialNote>().musicNoteText = balance.AddAmount(Icon.Music);
        panel.leftDaysText = foot.AddLabel("", Style.Small, color: Style.QuietText).AtEnd(0);
        panel.buttonStart = card.AddMain("Play", panel.OnButtonPlayLevel, Icon.Play);
        var shop = card.AddQuiet("Shop for notes", panel.OnButtonOpenShop, Icon.Music);
        shop.SceneObject.Add<LastChoice>();
        panel.ShopRedDotObj = shop.SceneObject.AddRedDot(30);
        card.AddClose(panel.OnButtonClosePanel);
        return panel.SceneObject;
    }

    /// <summary>The way here from the menu.</summary>
    internal static SceneObject MakeIcon() => EdgeIcon.Make("Notes", Icon.Music, GameState.MusicialActPanel, static icon =>
    {
        icon.IsDue = static () =>
        {
            // The first menu asks before it has told anybody that it is there.
            Notes.RefreshDay();
            return Notes.isInited;
        };
        // The shop never closes, so its icon leaves the place to the others.
        icon.End = static () => DateTime.MaxValue;
        // Once all songs are played no days are counted any more.
        icon.Caption = static () => Notes.HasSongs ? Translator.GetCounted("Days Text", Notes.leftDays) : "";
        icon.IsRewardWaiting = static () => Notes.IsRewardWaiting;
        icon.IsNew = static () => !Notes.IsClickedRedDotToday();
    });
}
