/*
 * Turns calls to UiKit-style helpers into a tree of objects below the given root and wires it to
 * the song. Build makes the canvas and the panel, then the controls that act on them; AddPanel
 * fills the panel through AddList and AddVolume. Afterwards nothing here runs again: buttons and
 * the slider call SamplePanel and SampleSong directly, and SampleSongView updates the progress bar
 * and the time.
 */
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>Builds the interface of the sample: information about the song, and a panel with greetings that slides in.</summary>
public static class SampleInterface
{
    private const float PanelHeight = 1180;
    private const float PanelWidth = 952;

    private static readonly (string Language, string Greeting)[] Greetings =
    [
        ("English", "Good morning"), ("Ελληνικά", "Καλημέρα"), ("Українська", "Доброго ранку"), ("Tiếng Việt", "Chào buổi sáng"),
        ("Íslenska", "Góðan daginn"), ("Yorùbá", "Ẹ káàárọ̀"), ("Қазақша", "Қайырлы таң"), ("Français", "Bonjour"),
        ("Čeština", "Dobré ráno"), ("Српски", "Добро јутро"), ("Español", "¡Buenos días!"), ("Türkçe", "Günaydın"),
        ("Polski", "Dzień dobry"), ("Deutsch", "Guten Morgen"), ("Magyar", "Jó reggelt"), ("Latviešu", "Labrīt"),
    ];

    public static void Build(SceneObject root, SampleSong song)
    {
        var canvas = SceneObject.Rect("Canvas", root);
        canvas.Add<Canvas>();

        // The panel is made before the buttons, because the Greetings button needs its Open
        // method.
        var panel = AddPanel(canvas, song);
        canvas.AddLabel("<b>Sample</b>", Style.Heading).At(UiKit.TopLeft, Style.Margin, -Style.Margin);
        canvas.AddIconButton(Icon.Music, song.PlayOrPause).At(UiKit.TopRight, -Style.Margin, -Style.Margin);
        canvas.AddButton("Greetings", panel.Open, main: true).At(UiKit.Bottom, 0, 190);
        var time = canvas.AddLabel("0:00", Style.Small, color: Style.QuietText).At(UiKit.Bottom, 0, 100);
        var bar = canvas.AddBar(PanelWidth).At(UiKit.Middle);
        // The placement goes to the parent, so that the bar's frame and the filled image inside it
        // move together.
        bar.SceneObject.Parent!.RectTransform.Place(UiKit.Bottom, new(0, 64), new(PanelWidth, 16));
        // The view reads these three properties in each Update, so they are set here, before the
        // tree enters the world.
        canvas.Add<SampleSongView>(view =>
        {
            view.Song = song;
            view.Bar = bar;
            view.Time = time;
        });

        // The last child is drawn above all others.
        panel.SceneObject.MoveToLast();
    }

    private static SamplePanel AddPanel(SceneObject canvas, SampleSong song)
    {
        // Starts a full panel height below the bottom edge, out of sight. SamplePanel.Close
        // returns it to this offset.
        var card = canvas.AddSheet("GreetingsPanel", PanelWidth, PanelHeight, Style.Ink).At(UiKit.Bottom, 0, -PanelHeight);
        var panel = card.SceneObject.Add<SamplePanel>();
        card.SceneObject.AddLabel("Greetings", Style.Heading, bold: true).At(UiKit.TopLeft, Style.Margin, -Style.Margin);
        card.SceneObject.AddIconButton(Icon.Close, panel.Close, size: 104).At(UiKit.TopRight, -40, -40);
        AddList(card.SceneObject);
        AddVolume(card.SceneObject, song);
        return panel;
    }

    private static void AddList(SceneObject panel)
    {
        // The list is 1180 - 410 = 770 high and starts 220 above the panel's lower edge. This
        // leaves 220 below for the volume and 190 above for the title.
        var rows = panel.AddList(PanelWidth - 2 * Style.Margin, PanelHeight - 410, 0).At(UiKit.Bottom, 0, 220).Content.SceneObject;
        foreach (var (language, greeting) in Greetings)
        {
            var row = rows.AddNode("Row");
            // Sixteen rows of 104 need 1664, more than the 770 that the list shows.
            row.RectTransform.Size = new(PanelWidth - 2 * Style.Margin, 104);
            row.AddLabel(greeting).At(UiKit.Left);
            row.AddLabel(language, Style.Small, color: Style.QuietText).At(UiKit.Right);
        }
    }

    private static void AddVolume(SceneObject panel, SampleSong song)
    {
        panel.AddIcon(Icon.Sound, 56).At(UiKit.BottomLeft, Style.Margin, 82);
        var track = panel.AddNode("Volume");
        track.RectTransform.Place(UiKit.BottomRight, new(-Style.Margin - 20, 46), new(680, Style.Touch));
        // The nearly invisible image covers the whole track, so that touches beside the thin rail
        // count too.
        track.Add<Image>(touch => touch.Color = Color.White.WithAlpha(0.001f));
        var (rail, fill) = (track.AddPicture("bar", 680, 16, Style.Surface), track.AddPicture("bar", 0, 16, Style.Accent));
        fill.SceneObject.RectTransform.AnchorMin = new(0, 0.5f);
        var handle = track.AddPill("Handle", 56, 56, Style.Text);
        track.Add<Slider>(slider =>
        {
            slider.FillArea = fill.SceneObject.RectTransform;
            slider.Handle = handle.SceneObject.RectTransform;
            slider.TargetGraphic = rail;
            // The value is set before SetVolume is attached, because the song is loaded only
            // later, in Awake.
            slider.Value = 1;
            slider.ValueChanged += song.SetVolume;
        });
    }
}
