namespace Segno.Game;

/// <summary>Seasonal decorations of screens and courses.</summary>
internal static class SeasonDress
{
    private const float BarWidth = 1080;

    // The overlap of neighbouring images, in interface units.
    private const float Seam = 40;

    internal static readonly Color Pumpkin = Palette.Read("#F08326");

    /// <summary>The colours behind the menu's tabs, for the seasons that change them.</summary>
    internal static readonly SpecialUiColorHelper.ColorParams[] Grounds =
    [
        new() { type = SpecialEventType.HALLOWEEN, color = Palette.Read("#2A1038").WithAlpha(0.86f) },
        new() { type = SpecialEventType.CHRISTMAS, color = Palette.Read("#16345C").WithAlpha(0.86f) },
    ];

    // The scale of decorations on a crown. The crown itself is scaled flat, and this scale compensates for it.
    private static readonly Vector3 againstCrown = new(1 / 1.6f, 2, 1 / 1.6f);

    /// <summary>Lets seasons decorate the upper edge of an object. `place` selects the decoration.</summary>
    internal static void AddSeason(this SceneObject part, SpecialEventPrefabType place)
    {
        var edge = part.AddNode("Season").RectTransform.Sized(0, 0).At(UiKit.Top).SceneObject;
        // Make it the first child, so that it is drawn behind icons and numbers.
        edge.SiblingIndex = 0;
        edge.Add<SpecialPrefabHelper>(helper => helper.type = place);
    }

    /// <summary>Lets seasons decorate a crown on a course, and its sign on the floor.</summary>
    internal static void AddSeason(Star crown)
    {
        var mesh = crown.crownMesh;
        if (mesh.Get<SpecialPrefabHelper>() == null) mesh.Add<SpecialPrefabHelperFromCode>().Init(SpecialEventPrefabType.GAME_CROWN);
        var lit = crown.crownRenderer.SceneObject;
        foreach (var sign in new[] { lit, lit.Parent.OrNull()?.Child(crown.CrownOutlineObjectName) })
            if (sign != null && sign.Get<SpecialSpriteHelper>() == null) sign.Add<SpecialSpriteHelper>();
    }

    internal static string PathOf(SpecialEventType season, SpecialEventPrefabType place) => $"Seasons/{season}/{place}";

    /// <summary>Returns the season's version of an image, or null if the season does not replace it.</summary>
    internal static Sprite? FindPicture(SpecialEventType season, string name) =>
        $"pictures/seasons/{season}/{name}" is var path && Resources.Has(path) ? Resources.Load<Sprite>(path) : null;

    // Creates a pumpkin around the crown of a course.
    [Template("Seasons/HALLOWEEN/GAME_CROWN")]
    private static SceneObject MakePumpkin()
    {
        const int ribs = 5;
        var root = MakeCrownPiece("Pumpkin");
        var (skin, light) = (HeadPaint.Matte("F08326"), HeadPaint.Glossy("FFE27A", 0.8f));
        for (var i = 0; i < ribs; i++)
        {
            var rib = new SceneObject("Rib", root);
            var angle = MathF.Tau * i / ribs;
            rib.Transform.LocalPosition = new(MathF.Cos(angle) * 0.24f, -0.62f, MathF.Sin(angle) * 0.24f);
            rib.Transform.LocalScale = new(0.92f, 0.86f, 0.92f);
            rib.Dress("Sphere 12", skin);
        }

        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            foreach (var eye in (ReadOnlySpan<int>)[-1, 1])
            {
                var point = new SceneObject("Eye", root);
                point.Transform.LocalPosition = new(0.22f * eye, -0.56f, 0.62f * side);
                point.Transform.LocalScale = new(0.2f, 0.22f, 0.16f);
                point.Dress("Cone 3", light);
            }

        return root;
    }

    [Template("Seasons/CHRISTMAS/GAME_CROWN")]
    private static SceneObject MakeSnow()
    {
        var root = MakeCrownPiece("Snow");
        var snow = new SceneObject("Cap", root);
        snow.Transform.LocalPosition = new(0, 0.24f, 0);
        snow.Transform.LocalScale = new(1.1f, 0.7f, 1.1f);
        snow.Dress("Sphere 12", HeadPaint.Glossy("F4FAFF", 0.2f));
        return root;
    }

    // Creates pumpkins on the upper edge of the menu's tabs.
    [Template("Seasons/HALLOWEEN/UI_BottomBarButtons")]
    private static SceneObject MakePumpkins() => MakePicture(SpecialEventType.HALLOWEEN, "bar", BarWidth, 130, 0);

    [Template("Seasons/CHRISTMAS/UI_BottomBarButtons")]
    private static SceneObject MakeDrifts()
    {
        var root = SceneObject.Rect("Drifts");
        // Five images side by side also cover wide windows.
        for (var i = -2; i <= 2; i++)
        {
            var drift = root.AddPlace("Drift", MakePicture(SpecialEventType.CHRISTMAS, "bar", BarWidth, 44, -10));
            drift.RectTransform.AnchoredPosition = new(i * (BarWidth - Seam), 0);
        }

        return root;
    }

    [Template("Seasons/HALLOWEEN/UI_EnergyBar")]
    [Template("Seasons/HALLOWEEN/UI_CoinsBar")]
    [Template("Seasons/HALLOWEEN/UI_EndPanelBottomButtons")]
    private static SceneObject MakePumpkinsOnPill() => MakePicture(SpecialEventType.HALLOWEEN, "pill", 200, 56, -8);

    [Template("Seasons/CHRISTMAS/UI_EnergyBar")]
    [Template("Seasons/CHRISTMAS/UI_CoinsBar")]
    [Template("Seasons/CHRISTMAS/UI_EndPanelBottomButtons")]
    private static SceneObject MakeCap() => MakePicture(SpecialEventType.CHRISTMAS, "pill", 200, 72, -50);

    [Template("Seasons/CHRISTMAS/UI_SnowParticles")]
    private static SceneObject MakeSnowfall()
    {
        var root = SceneObject.Rect("Snowfall");
        root.Add<ParticleSystem>(static snow =>
        {
            snow.SharedMaterial = new(Shaders.Particle) { Texture = UiKit.Picture("glow")?.TextureFor(32) };
            snow.SetEmitter(EmitterShape.Box, new(16, 10, 0));
            snow.SetFlow(rate: 14, max: 140);
            snow.SetStart(lifetime: new(6, 9), speed: new(0, 0.1f), size: new(0.08f, 0.2f));
            snow.Gravity = 0.12f;
            snow.AlphaOverLife = new([new(0, 0, 3, 3), new(0.3f, 0.9f, 0, 0), new(1, 0, -2, -2)]);
            snow.StartColor = Color.White;
        });
        return root;
    }

    // Creates the bats that replace the rising points of light behind the levels.
    [Template("Halloween/Menu")]
    private static SceneObject MakeBats()
    {
        var root = SceneObject.Rect("Bats");
        root.Add<ParticleSystem>(static bats =>
        {
            bats.SharedMaterial = new(Shaders.Particle) { Texture = FindPicture(SpecialEventType.HALLOWEEN, "bat")?.TextureFor(64) };
            bats.SetEmitter(EmitterShape.Box, new(9, 6, 0));
            bats.SetFlow(rate: 2, max: 16);
            bats.SetStart(lifetime: new(5, 8), speed: new(0.3f, 0.7f), size: new(0.4f, 0.9f));
            bats.AlphaOverLife = new([new(0, 0, 3, 3), new(0.3f, 0.8f, 0, 0), new(1, 0, -2, -2)]);
            bats.StartColor = new(0.07f, 0.03f, 0.12f);
        });
        return root;
    }

    private static SceneObject MakeCrownPiece(string name)
    {
        var root = new SceneObject(name);
        root.Transform.LocalScale = againstCrown;
        return root;
    }

    /// <param name="rise">The height of the image's lower edge above the edge that it decorates.</param>
    private static SceneObject MakePicture(SpecialEventType season, string name, float width, float height, float rise)
    {
        var root = SceneObject.Rect(name);
        root.RectTransform.Size = default;
        var picture = root.AddPicture("glow", width, height).At(UiKit.Bottom, 0, rise);
        picture.Sprite = FindPicture(season, name);
        return root;
    }
}
