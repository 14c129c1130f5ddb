namespace Segno.Game;

/// <summary>
/// The shade between a panel and the world, in the colours of the level. A panel disappears at once; its shade leaves an afterglow that fades.
/// </summary>
public sealed class PanelShade : Component
{
    private const int Steps = 24;

    // The opacity of the shade behind a page: the texts are readable, and the world still glimmers through.
    private const float Cover = 0.985f;

    // The opacity of the shade behind a card. The covered screen must not be readable.
    private const float CardCover = 0.7f;

    // The opacity over a level where a run has stopped: the texts are readable, and the player still sees where the run ended.
    private const float DayCover = 0.45f;
    private const float NightCover = 0.2f;

    // The opacity if the graphics quality does not blur the world.
    private const float SharpCover = 0.9f;
    private const float VeilWidth = 780;
    private const float VeilBeside = 0.2f;

    // The opacity at each height, from the bottom up. The sky above the texts stays clear.
    private static readonly float[] VeilShares = [1, 1, 1, 0.95f, 0.95f, 1, 1, 0.85f, 0.3f];

    // The share by which the sky is blended with the colour of the ground, 0 to 1.
    private const float Depth = 0.62f;

    private UiAnimation panel = null!;
    private Gradient colors = null!;
    private ParticleSystem motes = null!;

    // Stored, because the panel can no longer be read while it is being destroyed.
    private float seenAlpha;

    internal static void Add(UiAnimation panel)
    {
        var shade = panel.SceneObject.AddNode("Shade");
        // Larger than the window, because the shade moves with the panel.
        shade.RectTransform.Stretch(-200, -200, -200, -200);
        var look = Palette.Current;
        var colors = shade.Add<Gradient>(gradient => gradient.Colors = [.. Enumerable.Range(0, Steps + 1)
            .Select(step => Color.Lerp(look.At((float)step / Steps), look.Ground, Depth).WithAlpha(Cover))]);
        var motes = MenuBackdrop.AddMotes(shade);
        // Fainter than in the menu, because texts lie over the points of light.
        motes.StartColor = look.Accent.WithAlpha(0.4f);
        shade.Add<PanelShade>(made =>
        {
            made.panel = panel;
            made.colors = colors;
            made.motes = motes;
        });
    }

    /// <summary>Makes the shade of a card more transparent, so that the screen behind it still shows.</summary>
    internal static void Thin(SceneObject panel)
    {
        if (panel.Find<PanelShade>() is { } shade) shade.colors.Color = Color.White.WithAlpha(CardCover);
    }

    /// <summary>Replaces the shade by a veil where a run has stopped. The level shows through, and the veil has the last colour of its fog.</summary>
    internal static void Veil(SceneObject panel)
    {
        var shade = panel.Find<PanelShade>()!;
        var (air, sky) = (SceneLook.FogColor, SceneLook.Sky?.GetColor("_TopColor") ?? SceneLook.FogColor);
        var cover = CameraBlurController.Instance is { IsSoft: true }
            ? Maths.Lerp(NightCover, DayCover, 0.3f * air.R + 0.6f * air.G + 0.1f * air.B)
            : SharpCover;
        shade.colors.Colors = [.. VeilShares.Select((share, step) =>
            Deepen(Color.Lerp(air, sky, (float)step / (VeilShares.Length - 1))).WithAlpha(share * cover))];
        (shade.colors.Column, shade.colors.Beside) = (VeilWidth, VeilBeside);
        shade.motes.SceneObject.IsActive = false;
    }

    /// <summary>Veils the picture of a revive screen. In a wide window the texts stand on a sheet, so the picture stays clear there.</summary>
    internal static void VeilUpright(SceneObject panel)
    {
        Veil(panel);
        var colors = panel.Find<PanelShade>()!.colors;
        panel.FollowWindow(width => colors.Column = WindowShape.HasTwoColumns(width) ? 1 : VeilWidth);
    }

    /// <summary>Adds a veil for a panel whose texts stand beside the middle in a wide window.</summary>
    /// <param name="panel">Its picture keeps its brightness beside the texts.</param>
    /// <param name="place">Of the texts from the middle, to the right.</param>
    internal static void VeilAside(SceneObject panel, float place)
    {
        Veil(panel);
        var colors = panel.Find<PanelShade>()!.colors;
        panel.FollowWindow(width => (colors.ColumnPlace, colors.Beside) = WindowShape.HasTwoColumns(width) ? (place, 0f) : (0f, VeilBeside));
    }

    protected override void Awake() => Listen(panel.OnShow, static () => UiSounds.Play(UiSound.Open));

    protected override void LateUpdate() => seenAlpha = colors.Color.A * (panel.canvasGroup.OrNull()?.Alpha ?? 0);

    protected override void OnDisable()
    {
        if (seenAlpha <= 0.1f) return;
        UiSounds.Play(UiSound.Close);
        SceneSingleton<Afterglow>.Instance?.Begin(colors, seenAlpha);
        seenAlpha = 0;
    }

    // Makes the colour darker and more saturated, as if seen through a thick layer.
    private static Color Deepen(Color color) => color * color * color * 0.2f;

    /// <summary>Replaces the shade of a closed panel and fades out.</summary>
    public sealed class Afterglow : Component
    {
        private Gradient colors = null!;
        private Tween? fade;

        internal static void Make(SceneObject parent)
        {
            var root = parent.AddNode("Afterglow");
            root.RectTransform.Stretch();
            root.Add<Gradient>(static gradient =>
            {
                gradient.Colors = [Color.Clear, Color.Clear];
                gradient.Color = Color.Clear;
                gradient.TakesTouches = false;
            });
            root.Add<Afterglow>();
        }

        internal void Begin(Gradient shade, float alpha)
        {
            fade?.Kill();
            colors.Colors = shade.Colors;
            colors.Color = Color.White.WithAlpha(alpha);
            colors.Column = shade.Column;
            colors.ColumnPlace = shade.ColumnPlace;
            colors.Beside = shade.Beside;
            fade = Tween.Alpha(this, colors, 0, Style.Normal).SetRealTime();
        }

        protected override void Awake() => colors = SceneObject.Get<Gradient>()!;
    }
}
