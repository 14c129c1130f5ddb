/*
 * Builds the visible card of one stage and fills the `buttons` dictionary that the rest of the
 * class works with. `Make` creates an empty sheet while the page is being built. `init` adds the
 * rows later, when the panel's `Prepare` runs, and `MarkNext` must follow it because it looks up a
 * button by key. Calling `init` twice would add every row again.
 */
namespace Segno.Game;

public sealed partial class Ann3rdItem
{
    internal const float Width = 960;
    internal const float Height = 1530;

    private const float Gap = 16;
    private const float Inset = 30;
    private const float SongWidth = 360;
    /// <summary>
    /// The two presents share what the song, both insets and both gaps leave: (960 - 60 - 360 - 32)
    /// / 2 = 254.
    /// </summary>
    private const float PresentWidth = (Width - 2 * Inset - SongWidth - 2 * Gap) / 2;

    internal static Ann3rdItem Make(SceneObject grid, Ann3rdPanel panel, int stage)
    {
        var sheet = grid.AddSheet($"Stage {stage}", Width, Height, Palette.Current.Card).SceneObject;
        sheet.Add<ColumnLayout>(static column =>
        {
            column.Anchor = TextAnchor.MiddleCenter;
            column.Spacing = new(0, Gap);
        });
        return sheet.Add<Ann3rdItem>(item => (item.ann3rdPanel, item.stage) = (panel, stage));
    }

    /// <summary>Adds the buttons of the stage's songs and presents.</summary>
    internal void init()
    {
        var title = SceneObject.AddRow(24).SceneObject;
        title.AddLabel(Translator.GetString("Stage {0}", ["{0}"], [$"{stage}"]), bold: true);
        if (stage > 1) title.AddLabel($"ThirdTimeText{stage - 1}", Style.Small, color: Style.QuietText);
        for (var task = 1; task <= AnniversaryEventController.Tasks; task++) AddTask(task);
        Add(SceneObject, AnniversaryEventController.Fragment, default, Icon.Star, "A piece of the picture", Width - 2 * Inset).AddPicture("", isLook: false);
        // Comes last, because it sets the state of the buttons registered in `buttons` so far.
        freshItemIconTotal();
    }

    /// <summary>
    /// Makes keys and gamepads first select the next song of the stage. If all songs are complete, they first select the piece of the picture.
    /// </summary>
    internal void MarkNext()
    {
        // Progress 0 gives key 10, the first song; progress 4 gives 50, the key after the last
        // song. If no button has the key, nothing is marked.
        if (buttons.GetValueOrDefault((Progress + 1) * 10).OrNull() is { } next) next.AsFirstChoice();
    }

    // Adds a song, and beside it its two presents.
    private void AddTask(int task)
    {
        // Stage 2, task 3 looks up record 23. Without a record the row is left out, and its keys
        // are missing from `buttons`.
        if (Event.GetRecordByTask(stage * 10 + task) is not { } record) return;
        // Task 3 gets key 30 for its song, and 31 and 32 for its presents.
        var key = task * 10;
        var row = SceneObject.AddRow(Gap).SceneObject;
        var song = Add(row, key, new(AnniReward.Level, record.Level), Icon.Play, TaskController.TitleOf(record.Level), SongWidth);
        if (LevelsController.INSTANCE.Level((LevelInAppName)record.Level).OrNull() is { } level) song.AddSong(level);
        AddPresent(row, key + 1, record.First);
        AddPresent(row, key + 2, record.Second);
    }

    private void AddPresent(SceneObject row, int key, AnniversaryRewardSlot slot)
    {
        // The reward decides how `count` is read: as an amount, as minutes, or as the number of a
        // skin, hat or piece of music.
        var (icon, text) = slot.reward switch
        {
            AnniReward.Heart => (Icon.Heart, Count("Heart")),
            AnniReward.Cube => (Icon.Cube, Count("Cubes")),
            AnniReward.InfiniteHeart => (Icon.Heart, Minutes("Infinite Hearts")),
            AnniReward.InfiniteCube => (Icon.Cube, Minutes("INFINITE CUBES")),
            AnniReward.Line => (Icon.Brush, LineCustomizationController.Instance?.GetName((LineCustomizationNames)slot.count, true) ?? ""),
            AnniReward.Ornament => (Icon.Person, HatSelectionModel.Instance.GetHatName((HatType)slot.count)),
            AnniReward.Audio => (Icon.Music, Translator.GetString($"MusicText{slot.count}")),
            _ => (Icon.Star, ""),
        };
        Add(row, key, slot, icon, text, PresentWidth).AddPicture(Ann3rdPanel.PictureOf(slot), Ann3rdPanel.IsLook(slot));

        string Count(string name) => $"{Translator.GetString(name)} X{slot.count}";
        string Minutes(string name) => $"{Translator.GetString(name)} X{Translator.GetCounted("minute1", slot.count)}";
    }

    /// <summary>
    /// Registers the button under its key, which the click handler passes on to tell songs,
    /// presents and the piece apart.
    /// </summary>
    private Ann3rdButton Add(SceneObject row, int key, AnniversaryRewardSlot slot, Icon icon, string text, float width) =>
        buttons[key] = Ann3rdButton.Make(row, slot, icon, text, width, () => OnButtonClick(key));
}
