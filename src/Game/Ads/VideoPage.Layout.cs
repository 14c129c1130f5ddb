/*
 * Builds the video page from code and fills it for one level. `Make` describes the template and
 * stores its widgets in the authored fields. `Open` builds that template, calls `Present` with the
 * level and only then adds the page to the world. The content starts transparent and the song
 * silent, and `Start` fades both in. While the countdown runs, `Update` shrinks the ring, turns
 * the model that `Present` found and passes the remaining time to `ShowSeconds`.
 */
namespace Segno.Game;

// Builds the page, in the colours of the presented level.
public sealed partial class VideoPage
{
    private const int OverEverything = 100;
    private const int Steps = 24;
    private const float ModelHeight = 210;
    private const float RingSize = 200;

    /// <summary>
    /// Real counts start at 0, so -1 makes the first call of `ShowSeconds` write its text.
    /// </summary>
    private int shownSeconds = -1;

    [Authored] private CanvasGroup content = null!;
    [Authored] private Gradient sky = null!;
    [Authored] private Image glow = null!;
    [Authored] private ParticleSystem motes = null!;
    [Authored] private SceneObject stage = null!;
    [Authored] private Text title = null!;
    [Authored] private SceneObject place = null!;
    [Authored] private Image ring = null!;
    [Authored] private Text seconds = null!;

    /// <summary>The check mark that replaces the countdown after a watched video.</summary>
    [Authored] private SceneObject done = null!;
    [Authored] private SoundSource song = null!;

    [Template("Ads/VideoPage")]
    private static SceneObject Make()
    {
        var root = SceneObject.Rect("VideoPage");
        root.Add<Canvas>(static canvas => canvas.Order = OverEverything);
        root.Add<PressGuard>();
        var screen = root.AddNode("Screen");
        screen.RectTransform.Stretch();
        var sky = screen.AddNode("Sky").Add<Gradient>();
        sky.SceneObject.RectTransform.Stretch();
        var glow = screen.AddPicture("glow", 1500, 1500).At(UiKit.Middle, 0, ModelHeight);
        var motes = MenuBackdrop.AddMotes(screen);
        var stage = screen.AddNode("Stage");
        stage.RectTransform.AnchoredPosition = new(0, ModelHeight);
        var body = screen.AddBody();
        var title = body.AddLabel("", Style.Title, bold: true).Within(960).At(UiKit.Middle, 0, -370);
        var place = body.AddPicture("ring", RingSize, RingSize, Style.Surface).At(UiKit.Middle, 0, -600).SceneObject;
        // Has no click handler. `Start` selects this object, so that keys do nothing while the
        // page covers other controls.
        place.Add<Button>();
        var ring = place.AddPicture("ring", RingSize, RingSize);
        // This ring lies over the plain one and is filled by the remaining time: with 2 of 5
        // seconds left, `Update` fills 0.4 of it.
        ring.Kind = ImageKind.FilledCircle;
        var seconds = place.AddLabel("", Style.Heading, bold: true);
        var done = place.AddIcon(Icon.Check, 90).SceneObject;
        done.Add<PopIn>();
        done.IsActive = false;
        body.AddLabel("Your reward is on its way", color: Style.QuietText).At(UiKit.Middle, 0, -764);

        var page = root.Add<VideoPage>(page =>
        {
            page.content = screen.Add<CanvasGroup>(static group => group.Alpha = 0);
            page.sky = sky;
            page.glow = glow;
            page.motes = motes;
            page.stage = stage;
            page.title = title;
            page.place = place;
            page.ring = ring;
            page.seconds = seconds;
            page.done = done;
            page.song = root.Add<SoundSource>(static song => (song.Volume, song.IsLooping) = (0, true));
        });
        // Added last, because the handler needs the finished `page`.
        screen.AddIconButton(Icon.Close, page.Leave, color: Style.Glass).AtCorner(Style.Margin / 2);
        return root;
    }

    private void Present(LevelBase level)
    {
        var look = Palette.Of(level.MenuColorUI?.name);
        // Samples 25 colours from 0 to 1 inclusive; step 6 is at 0.25. Without the cast, integer
        // division would give 0 for each step but the last.
        sky.Colors = [.. Enumerable.Range(0, Steps + 1).Select(step => look.At((float)step / Steps))];
        glow.Color = Color.Lerp(look.Horizon, Color.White, 0.25f).WithAlpha(0.55f);
        motes.StartColor = ring.Color = look.Accent;
        title.Content = level.Title;
        if (Resources.Load<SceneObject>("LevelThumbs/" + level.Name) is { } model)
        {
            model.SetParent(stage, keepWorldPose: false);
            // Stays null if a child is missing; `Update` then skips the rotation.
            turned = model.Child("PARENT")?.Child("Passing");
        }

        song.Clip = Resources.Load<SoundClip>(LevelBundleLoader.SongPath(level.LevelInAppName));
        // A level without a row in the table starts its song at 0.
        song.Position = LocalModelManager.Instance.LevelConfig_level_sound.GetAllBeans().FirstOrDefault(row => row.Name == level.Name)?.MenuStartTime ?? 0;
    }

    private void ShowSeconds(int count)
    {
        // `Update` rounds up, so 4.2 seconds left shows 5. The text changes only when the whole
        // number does.
        if (count == shownSeconds) return;
        shownSeconds = count;
        seconds.Content = count.ToString();
    }
}
