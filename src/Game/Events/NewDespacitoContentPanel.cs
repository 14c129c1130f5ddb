namespace Segno.Game;

/// <summary>A banner for the Samurai tower or, if that is closed, for the anniversary. A press on the banner removes its dot.</summary>
public sealed class NewDespacitoContentPanel : Component
{
    private const int PictureWidth = 980;
    private const int PictureHeight = 240;
    private const long MaxFile = 8 << 20;

    private bool showRedDot = true;
    private SceneObject banner1 = null!;
    private SceneObject banner2 = null!;
    private SceneObject RedDotObj = null!;
    private GameState contentMode = GameState.NONE;

    /// <summary>Loads a banner image from the game's data folder. Returns null if the file is missing, too small, too large or damaged.</summary>
    public static Sprite? GetNativeFilePic(string path)
    {
        if (SafeFile.Below(App.DataFolder, path) is not { } file || new FileInfo(file) is not { Exists: true, Length: <= MaxFile }) return null;
        try
        {
            return Texture.Decode(File.ReadAllBytes(file)) is { Width: >= PictureWidth, Height: >= PictureHeight } picture
                ? new(picture, new(0, 0, PictureWidth, PictureHeight))
                : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Info($"{file} cannot be read: {e.Message}");
            return null;
        }
    }

    public void setUICommon()
    {
        var isTower = TowerController.Instance.IsTowerOpen(TowerName.Samurai);
        contentMode = isTower ? GameState.TOWER_PANEL1 : AnniversaryEventController.Instance.IsOpen() ? GameState.Anniversary_3rd_Panel : GameState.NONE;
        SceneObject.IsActive = contentMode != GameState.NONE;
        banner1.IsActive = isTower;
        banner2.IsActive = !isTower;
        RedDotObj.IsActive = showRedDot;
    }

    public void OnClickEnter()
    {
        RedDotObj.IsActive = showRedDot = false;
        // While the song of the tower is on sale, the banner does not open the tower.
        if (contentMode == GameState.NONE || contentMode == GameState.TOWER_PANEL1 && TowerController.Instance.GetSamuraiPhase() == 1) return;
        GameController.Instance.ChangeState(contentMode, false);
    }

    /// <summary>Reports a press on the small button of the banner.</summary>
    public void OnButtonGo() => EventsSender.EventTowerActivityReport(2, 17, 0);

    internal static void Add(SceneObject row)
    {
        var place = row.AddNode("Content").RectTransform.Sized(EventBanner.Width, EventBanner.Height).SceneObject;
        place.Add<NewDespacitoContentPanel>(panel =>
        {
            panel.banner1 = AddBanner("Tower of songs", Icon.Tower);
            panel.banner2 = AddBanner("Anniversary", Icon.Star);
            place.AddIconButton(UiKit.Onward, panel.OnButtonGo, size: 72, color: Style.Glass).AtEnd(16, 8).Clicked += panel.OnClickEnter;
            panel.RedDotObj = place.AddRedDot(16);
            panel.setUICommon();

            SceneObject AddBanner(string title, Icon icon)
            {
                var banner = place.AddBanner(title, panel.OnClickEnter);
                banner.Picture().AddPicture("glow", 380, 380, Style.Accent.WithAlpha(0.3f));
                banner.Picture().AddIcon(icon, 110, Style.Accent).At(UiKit.Middle, 0, 24);
                return banner;
            }
        });
    }
}
