namespace Segno.Game;

/// <summary>The sheet with the screens after a run. The course stays visible above the sheet, or beside it in a wide window.</summary>
public sealed class RunSheet : Component
{
    /// <summary>The width of the sheet's content in units.</summary>
    internal const float Inner = 920;

    private const float Width = Inner + 2 * 80;

    // In a wide window, the sheet has the scale `WideScale`, and the distance `WideMargin` from the edge of the window (in units).
    private const float WideScale = 1.25f;
    private const float WideMargin = 100;

    // The distance in units from the upper edge of the sheet to the progress bar.
    private const float HeadHeight = 310;

    // The height of the sheet in units. It is larger than the page, so that the sheet reaches the lower edge of most windows.
    private const float Depth = 2400;
    private const float MoveSeconds = 0.8f;

    // The height of the landscape on the sheet in units. `LandCover` is the opacity of the landscape.
    private const float LandHeight = 1000;
    private const float LandCover = 0.7f;

    // The camera's shift when the last sheet closed, and the number of the frame in which this happened.
    private static (Vector2 Shift, long Frame) last;

    private Vector2 start;
    private Vector2 shift;
    private float progress;

    // Whether the line died in a fall. The camera has then sunk, so the line is already high up on the screen.
    private static bool HasSunk => LevelsController.INSTANCE.CurrentLevel.OrNull()?.PercentInfo is { ActualPercent: < 100 }
        && GameCharacter.Instance?.HeroObject.OrNull() is { } hero && hero.HasFallen;

    /// <summary>Adds the page for the sheet, and shifts the camera so that the line stays visible.</summary>
    /// <param name="top">The usual height of the sheet's upper edge above the middle of the page, in units.</param>
    public static SceneObject AddPage(SceneObject panel, float top)
    {
        PanelShade.Clear(panel);
        var page = panel.AddBody();
        var sheet = page.Add<RunSheet>();
        OnSheet(page);
        page.FollowWindow(width =>
        {
            // The shift keeps the line in the part of the window that the sheet leaves free.
            sheet.shift = WindowShape.HasTwoColumns(width)
                ? new((PlaceIn(width) - (Width * WideScale + width) / 2) / 2 / width * (Translator.rightToLeft ? -1 : 1), 0)
                : new(0, HasSunk ? 0 : (top / Canvas.Reference.Y + 0.5f) / 2);
        });
        return page;
    }

    /// <summary>Gives `part` the position and the scale of the sheet, and updates them when the window changes. Returns `part`.</summary>
    public static SceneObject OnSheet(SceneObject part)
    {
        part.FollowWindow(width =>
        {
            var isWide = WindowShape.HasTwoColumns(width);
            part.RectTransform.AnchoredPosition =
                new(PlaceIn(width) * (Translator.rightToLeft ? -1 : 1), isWide ? Canvas.Reference.Y / 2 * (WideScale - 1) : 0);
            part.Transform.LocalScale = Vector3.One * (isWide ? WideScale : 1);
        });
        return part;
    }

    /// <summary>Adds the sheet itself. Its upper edge lies `top` units above the middle of the parent.</summary>
    public static SceneObject Add(SceneObject parent, float top)
    {
        var sheet = parent.AddSheet("Sheet", Width, Depth, PanelShade.SheetColor);
        sheet.SceneObject.RectTransform.AnchoredPosition = new(0, top - Depth / 2);
        // The hills of the level stand at the lower edge of the page.
        var ground = sheet.SceneObject.AddNode("Ground");
        ground.RectTransform.Place(UiKit.Top, new(0, LandHeight - top - Canvas.Reference.Y / 2), new(Width, LandHeight));
        ground.Add<Mask>();
        var land = Landscape.Add(ground);
        (land.IsQuiet, land.HasLight, land.Horizon) = (true, false, 0.6f);
        land.Picture.Color = Color.White.WithAlpha(LandCover);
        return sheet.SceneObject;
    }

    /// <summary>Adds the head of a sheet: the song, its diamonds, the percentage and the progress bar.</summary>
    public static CurrentPercentProgress AddHead(SceneObject parent, float top)
    {
        var summary = RunSummary.Add(parent, top - HeadHeight, Inner);
        summary.Sized(Inner, 0);
        summary.percentText!.Raised().AtStart(0, 112);
        summary.DiamontsImg!.SceneObject.Parent!.RectTransform.AtEnd(0, 232);
        // Place the badges for a new best result and for a perfect run on the upper edge of the sheet.
        foreach (var badge in (SceneObject?[])[summary.newBestContent, summary.perfectContent]) badge!.RectTransform.AtStart(0, HeadHeight + 16);
        // The name leaves room for the diamonds and the drops of an event.
        var name = summary.SceneObject.AddLabel("", Style.Body, bold: true, Style.QuietText).Within(Inner - 500).AtStart(0, 232);
        name.SceneObject.Add<LevelNameHolder>();
        name.SceneObject.Add<HalloweenColorHelper>(helper => (helper.text, helper.textColor) = (name, SeasonDress.Pumpkin));
        return summary;
    }

    // Returns the distance in units from the middle of a window to the middle of the sheet.
    private static float PlaceIn(float width) => WindowShape.HasTwoColumns(width) ? (width - Width * WideScale) / 2 - WideMargin : 0;

    // If another sheet has just closed, the camera starts from the last shift of that sheet. Otherwise, it starts without a shift.
    protected override void OnEnable() => (progress, start) = (0, Clock.FrameCount - last.Frame is 0 or 1 ? last.Shift : default);

    protected override void LateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        progress = Math.Min(progress + Clock.RealFrameTime / MoveSeconds, 1);
        camera.Shift = Vector2.Lerp(start, shift, progress * progress * (3 - 2 * progress));
    }

    protected override void OnDisable()
    {
        if (Camera.Main is not { } camera) return;
        last = (camera.Shift, Clock.FrameCount);
        camera.Shift = default;
    }
}
