/*
 * Blends the backdrop from the scroll position of the level list, anew in each frame. Make builds
 * the objects, and Follow hands over the list and its entries. Update turns the position into two
 * neighbouring active entries and a share between them, gets their palettes from PaletteAt, and
 * applies the same share to sky, landscapes, glow and motes, so that these change together.
 */
namespace Segno.Game;

/// <summary>The sky and the hills behind the list of levels. Between two levels of the list, their skies and hills are blended.</summary>
public sealed class MenuBackdrop : Component
{
    private const int Steps = 32;
    private const float GlowSize = 1500;
    private const float GlowAlpha = 0.55f;
    private const float Breath = 0.06f;
    private const float BreathRate = 1.4f;

    // The objects on the hills are faint, because they are behind crowns and texts.
    private const float ObjectAlpha = 0.18f;

    [Authored] private ScrollRectHelper list = null!;
    [Authored] private SceneObject entries = null!;
    [Authored] private Gradient sky = null!;

    /// <summary>The landscapes of the two neighbouring levels whose colours are blended.</summary>
    [Authored] private Landscape[] lands = [];

    /// <summary>The light behind the model in focus.</summary>
    [Authored] private Image glow = null!;

    /// <summary>Rising points of light in the colour of the level.</summary>
    [Authored] private ParticleSystem motes = null!;

    internal static MenuBackdrop Make(SceneObject parent)
    {
        var root = parent.AddNode("Backdrop");
        root.RectTransform.Stretch();
        // One colour more than there are steps, because Update fills both ends, from 0 / 32 to 32
        // / 32.
        var sky = root.Add<Gradient>(static sky => (sky.Colors, sky.TakesTouches) = (new Color[Steps + 1], false));
        Landscape[] lands = [Landscape.Add(root), Landscape.Add(root)];
        foreach (var land in lands) (land.HasLight, land.ObjectAlpha) = (false, ObjectAlpha);
        var glow = root.AddPicture("glow", GlowSize, GlowSize).At(UiKit.Middle, 0, MainPanel.ModelHeight);
        var motes = AddMotes(root);
        root.AddNode("Season").Add<HalloweenContentHelper>(helper =>
            (helper.contentToLoadPath, helper.objectToHide) = ("Halloween/Menu", motes.SceneObject));
        root.AddNode("Snow").Add<SpecialPrefabHelper>(static helper => helper.type = SpecialEventPrefabType.UI_SnowParticles);
        return root.Add<MenuBackdrop>(backdrop =>
        {
            backdrop.sky = sky;
            backdrop.lands = lands;
            backdrop.glow = glow;
            backdrop.motes = motes;
        });
    }

    /// <summary>Adds slowly rising points of light. The caller has to set their colour.</summary>
    internal static ParticleSystem AddMotes(SceneObject parent) => parent.AddNode("Motes").Add<ParticleSystem>(static motes =>
    {
        motes.SharedMaterial = new(Shaders.ParticleAdditive) { Texture = UiKit.Picture("glow")?.TextureFor(32) };
        motes.SetEmitter(EmitterShape.Box, new(9, 8, 0));
        // With 4 new points a second that live at most 9 seconds, about 36 exist at once, just
        // under the limit of 40.
        motes.SetFlow(rate: 4, max: 40);
        motes.SetStart(lifetime: new(5, 9), speed: new(0.1f, 0.35f), size: new(0.05f, 0.16f));
        motes.AlphaOverLife = new([new(0, 0, 3, 3), new(0.4f, 0.7f, 0, 0), new(1, 0, -2, -2)]);
    });

    /// <summary>
    /// Make leaves both references unset and Update reads them in each frame, so this has to be
    /// called before the first update.
    /// </summary>
    internal void Follow(ScrollRectHelper list, SceneObject entries) => (this.list, this.entries) = (list, entries);

    protected override void Update()
    {
        // Becomes the index of the last active entry. Hidden entries don't count, here or in
        // PaletteAt, so the indices of both agree.
        var last = -1;
        foreach (var entry in entries.Children)
            if (entry.IsActive) last++;
        if (last < 0) return;
        // With five active entries, last is 4. A position of 0.6 gives place 2.4, which blends
        // entries 2 and 3 with a share of 0.4. At the end of the list, both sides are entry 4 and
        // the share is 0.
        var place = Math.Clamp(list.normalizedPosition, 0, 1) * last;
        var (left, right) = (PaletteAt((int)place), PaletteAt(Math.Min((int)place + 1, last)));
        var share = place - MathF.Floor(place);
        for (var i = 0; i <= Steps; i++) sky.Colors[i] = Color.Lerp(left.At((float)i / Steps), right.At((float)i / Steps), share);
        (lands[0].Look, lands[0].Picture.Color) = (left, Color.White.WithAlpha(1 - share));
        (lands[1].Look, lands[1].Picture.Color) = (right, Color.White.WithAlpha(share));
        glow.Color = Color.Lerp(Color.Lerp(left.Horizon, right.Horizon, share), Color.White, 0.25f).WithAlpha(GlowAlpha);
        glow.SceneObject.RectTransform.AnchoredPosition = new(list.rectTrans.AnchoredPosition.X, MainPanel.ModelHeight);
        // Swings between 0.94 and 1.06 of the full size.
        glow.Transform.LocalScale = new(1 + Breath * MathF.Sin((float)Clock.RealTime * BreathRate));
        motes.StartColor = Color.Lerp(left.Accent, right.Accent, share);
    }

    private Palette PaletteAt(int index)
    {
        // The index counts down only at active entries, because && skips the decrement for hidden
        // ones. An entry without a LevelPreviewButton gets the current palette.
        foreach (var entry in entries.Children)
            if (entry.IsActive && index-- == 0) return entry.Get<LevelPreviewButton>() is { } button ? button.Colors : Palette.Current;
        return Palette.Current;
    }
}
