namespace Segno.Game;

/// <summary>
/// Creates the objects of the line in the permanent scene: the head, the tail, and the cubes into which the head bursts.
/// </summary>
internal static class LineObjects
{
    private const string LayerName = "HARACTER";
    private const int DeathCubes = 10;
    internal const float DeathCubeSize = 0.45f;

    private static readonly int Layer = Layers.Define(LayerName);

    private static Material LineMaterial => Resources.Load<Material>("materials/character")!;

    public static void Build(SceneObject parent)
    {
        // Let objects of this layer pass through each other, so that the cubes into which the head bursts cannot kill the line.
        Physics.Separate(Layer, Layer);
        BuildLine(parent);
        BuildDeath(parent);
    }

    [Template("Heads/Line")]
    internal static SceneObject BuildHead()
    {
        var head = new SceneObject("Head");
        head.Dress("Cube", LineMaterial);
        // The head faces along its negative x axis, so rotate hats to face ahead.
        var top = head.Part("Hat", new(0, 0.5f, 0), new(0, -90, 0)).Transform;
        head.Add<HatLoader>(hats =>
        {
            hats.name = LineCustomizationNames.Line;
            hats.hatPoint = top;
            hats.hatPointXmas = top;
        });
        return head;
    }

    private static void BuildLine(SceneObject parent)
    {
        var root = new SceneObject("Line", parent);
        var (hero, free, live) = BuildParts(root, 500, "LiveHaracters");
        root.Add<GameCharacter>(line =>
        {
            line.HeroObject = hero;
            line.LinePool = free;
            line.LiveLines = live;
        });
    }

    /// <summary>Creates a second line, which only previews skins.</summary>
    internal static LinePreviewCharacter BuildPreviewLine(SceneObject parent, int tailPieces)
    {
        var root = new SceneObject("Line", parent);
        var (hero, free, live) = BuildParts(root, tailPieces, "LiveLines");
        return root.Add<LinePreviewCharacter>(line =>
        {
            line.HeroObject = hero;
            line.LinePool = free;
            line.LiveLines = live;
            line.LayerMaskName = LayerName;
        });
    }

    private static (Hero Hero, SceneObject Free, SceneObject Live) BuildParts(SceneObject line, int tailPieces, string tail)
    {
        var hero = BuildHero(line);
        var free = new SceneObject("LinePool", line) { IsActive = false };
        free.Add<LinePool>(pool => pool.PoolSize = tailPieces);
        BuildTail(free);
        return (hero, free, new(tail, line));
    }

    // Creates the head, a cube of one unit. Its lower part stands on the ground, its upper part detects obstacles. The colliders are narrower than
    // the visible cube, in the player's favour.
    private static Hero BuildHero(SceneObject line)
    {
        var root = new SceneObject("Hero", line) { Layer = Layer };
        var feet = root.Add<BoxCollider>(box => (box.Center, box.Size) = (new(0, -0.3f, 0), new(0.8f, 0.4f, 0.8f)));
        var head = root.Add<BoxCollider>(box => (box.Center, box.Size) = (new(0, 0.15f, 0), new(0.8f, 0.5f, 0.8f)));
        root.Add<Body>(body => (body.IsKinematic, body.FrozenRotation) = (true, Axes.All));
        var visible = new SceneObject("Head", root);
        return root.Add<Hero>(hero =>
        {
            hero.Head = visible;
            hero.BottomCollider = feet;
            hero.HeadCollider = head;
            hero.HeroMaterial = LineMaterial;
        });
    }

    private static void BuildTail(SceneObject pool)
    {
        var root = new SceneObject("Tail", pool);
        var box = new SceneObject("Box", root);
        box.Dress("Cube", LineMaterial);
        // The part at the start of each tail piece. It faces in the direction of the piece.
        var ending = root.Part("Ending", default, new(0, -90, 0));
        ending.Dress("Cube", LineMaterial);
        // The tail piece ends at the front of the head, so that corners have no gap.
        root.Add<LineContainer>(line =>
        {
            line.Box = box;
            line.Ending = ending;
            line.BoxScaleHeadOffset = new(-0.5f, 0, 0);
        });
    }

    private static void BuildDeath(SceneObject parent)
    {
        var root = new SceneObject("HitEffect", parent);
        for (var i = 0; i < DeathCubes; i++)
        {
            var cube = new SceneObject("Cube", root) { Layer = Layer, IsActive = false };
            cube.Transform.LocalScale = new(DeathCubeSize);
            cube.Add<BoxCollider>();
            cube.Add<Body>();
            cube.Dress("Cube", LineMaterial);
        }

        root.Add<HitEffect>();
    }
}
