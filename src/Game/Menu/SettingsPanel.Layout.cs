/*
 * Builds the settings page as one scrolling list. Make creates the panel and then calls one Add
 * method for each row, so the order of the calls is the order of the rows. A row usually gets its
 * behaviour from a component on its own object, which is linked to the row's labels and button
 * here. Rows for vibration and downloads appear only where they have a use.
 */
namespace Segno.Game;

public sealed partial class SettingsPanel
{
    [Template("Panel/SettingsPannel")]
    private static SceneObject Make()
    {
        var panel = UiKit.MakePanel<SettingsPanel>("SettingsPannel", GameState.SETTINGS);
        var page = new Page(panel, "Settings");
        var rows = page.List;
        rows.FindAbove<ScrollView>()!.Magnify(1.4f, lower: 250);
        page.AddFocusedLevel(upright: -330);
        AddLanguage(rows);
        AddQuality(rows);
        panel.adjustButton = AddSound(rows);
        // Without this row no VibrationSlider starts here, and MakeVibration stays silent until
        // one has started.
        if (AndroidUtilitiesManager.Instance.CanVibrate) AddVibration(rows);
        AddDownload(rows);
        panel.moreGames = AddMoreGames(rows);
        panel.AddPrivacy(rows);
        AddData(rows);
        return panel.SceneObject;
    }

    private static void AddLanguage(SceneObject rows)
    {
        var row = rows.AddEntry(Icon.Globe, "Language").Row;
        row.MakeButton(static () => { }).AsFirstChoice();
        row.SceneObject.Add<OpenLanguagePanel>();
        row.SceneObject.AddLabel("Language name", color: Style.QuietText).AtEnd(116);
        row.AddArrow();
    }

    private static void AddQuality(SceneObject rows)
    {
        var (row, label, _) = rows.AddEntry(Icon.Picture, "");
        var marks = row.SceneObject.AddRow(8).AtEnd().SceneObject;
        row.MakeButton(row.SceneObject.Add<QualitySettingsButton>(button =>
        {
            button.ButtonText = label;
            // One mark for each quality from 0 to the highest, hence the + 1: a highest quality of
            // 2 gives three marks.
            button.marks = [.. Enumerable.Range(0, Quality.Highest + 1).Select(_ => marks.AddPicture("bar", 44, 16))];
        }).ButtonClicked);
    }

    private static void AddVibration(SceneObject rows)
    {
        var (row, label, _) = rows.AddEntry(Icon.Sound, "Vibration");
        label.Within(300);
        var track = row.SceneObject.AddBox("Track", Color.Clear).Sized(300, Style.Touch).AtEnd(130);
        var (rail, fill) = (track.SceneObject.AddPicture("bar", 300, 16, Style.Surface), track.SceneObject.AddPicture("bar", 0, 16, Style.Accent));
        fill.SceneObject.RectTransform.AnchorMin = UiKit.Left;
        var handle = track.SceneObject.AddPill("Handle", 56, 56, Style.Text);
        var slider = track.SceneObject.Add<Slider>(made =>
        {
            made.FillArea = fill.SceneObject.RectTransform;
            made.Handle = handle.SceneObject.RectTransform;
            made.TargetGraphic = rail;
        });
        var vibration = track.SceneObject.Add<VibrationSlider>(made => made.textValue = row.SceneObject.AddLabel("", bold: true).AtEnd());
        // SetLevel uses the level as an index and shows it as text, so the slider's value is
        // rounded first: 2.6 becomes 3. Until the first VibrationSlider has started, SetLevel
        // ignores the call, so setting up the slider then neither vibrates nor stores anything.
        slider.ValueChanged += value => vibration.SetLevel(MathF.Round(value));
    }

    // Some releases contain only a part of the levels. This row downloads the others.
    private static void AddDownload(SceneObject rows)
    {
        // Checked once, while the page is built. A single missing level is enough to show the row.
        if (LevelsController.INSTANCE.Levels.All(static level => VZ_AssetBundleController.IsLevelDownloaded(level.LevelInAppName))) return;
        var (row, label, _) = rows.AddEntry(Icon.Link, "Download all levels");
        var download = row.SceneObject.Add<DownloadAllODRButton>();
        // Declared before the handler, because the handler disables the very button that
        // MakeButton returns. It is assigned by the time anybody can tap.
        Button button = null!;
        button = row.MakeButton(() =>
        {
            download.DownloadAllODR();
            // One tap starts the whole download, so the button is switched off and its text turns
            // quiet.
            button.IsEnabled = false;
            label.Color = Style.QuietText;
        });
    }

    private static void AddData(SceneObject rows)
    {
        var place = rows.AddNode("Data");
        var row = place.AddEntry(Icon.Shield, "Consent title").Row;
        // The list lays out the outer node and not the row inside it, so the node needs the row's
        // size to keep its place. DataManagementButton sits on the outer node and receives the row
        // as its content.
        place.RectTransform.Size = row.SceneObject.RectTransform.Size;
        place.Add<LayoutElement>();
        row.MakeButton(place.Add<DataManagementButton>(data => data.content = row.SceneObject).Clicked);
        row.AddArrow();
    }
}
