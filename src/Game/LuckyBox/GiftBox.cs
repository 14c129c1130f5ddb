namespace Segno.Game;

/// <summary>A gift box in the interface. It can drop in, tremble and spring open.</summary>
public sealed class GiftBox : Component
{
    private const float DropHeight = 7;
    private const float OpenAngle = -118;

    // The angles in degrees by which a chest (`ChestTurn`, `ChestTilt`) and a present (`Turn`, `Tilt`) are turned and tilted.
    private const float ChestTurn = 38;
    private const float ChestTilt = -26;
    private const float Turn = 45;
    private const float Tilt = -30;

    private static readonly Vector3 Squashed = new(1.18f, 0.78f, 1.18f);

    /// <summary>The usual colours of the paper and the ribbon of a present.</summary>
    internal static readonly Color Paper = Palette.Read("#F4476B");
    internal static readonly Color Gold = Palette.Read("#FFC940");

    private readonly List<Tween> motions = [];
    private Transform body = null!;
    private Transform lid = null!;
    private Material paper = null!;
    private Material ribbon = null!;
    private Material fold = null!;
    private Image light = null!;
    private ParticlesController sparks = null!;
    private bool isOpen;

    /// <summary>Creates a present, or a chest of wood and gold. `size` is the length of a side in interface units.</summary>
    public static GiftBox Add(SceneObject parent, float size, bool isChest = false)
    {
        var root = parent.AddNode("GiftBox");
        root.AddPicture("glow", size * 2.7f, size * 0.9f, Color.Black.WithAlpha(0.55f)).At(UiKit.Middle, 0, -0.12f * size);
        var view = new SceneObject("View", root);
        view.Transform.LocalScale = new(size);
        view.Transform.LocalEulerAngles = new(isChest ? ChestTilt : Tilt, 0, 0);
        var body = new SceneObject("Body", view);
        var turned = body.Part("Turned", default, new(0, isChest ? ChestTurn : Turn, 0));
        var (paper, ribbon) = (new Material(Shaders.Diffuse) { Color = isChest ? Palette.Read("#A8623A") : Diorama.Lit(Paper) },
            new Material(Shaders.Diffuse) { Color = isChest ? Palette.Read("#FFBE5C") : Diorama.Lit(Gold) });
        var fold = new Material(Shaders.Diffuse) { Color = Shaded(ribbon.Color) };
        turned.Solid("Cube", new(0, 0.36f, 0), new(1, 0.72f, 1), paper);
        // A bright area inside the box, visible when the lid is open.
        turned.Solid("Cube", new(0, 0.72f, 0), new(0.88f, 0.02f, 0.88f), new(Shaders.Unlit) { Color = Palette.Read("#FFF3C9") });

        // The pivot is at the far edge of the box, so that the lid turns like on a hinge.
        var lid = turned.Part("Lid", new(0, 0.72f, 0.54f));
        var top = lid.Part("Top", new(0, 0, -0.54f));
        if (isChest) Bind(turned, top, paper, ribbon);
        else Wrap(turned, top, paper, ribbon, fold);

        var light = root.AddPicture("glow", size * 3.4f, size * 3.4f, Style.Crown.WithAlpha(0)).At(UiKit.Middle, 0, size * 0.6f);
        var sparks = Sparks.Add(light.SceneObject, Style.Crown, 40, 3);
        return root.Add<GiftBox>(box =>
        {
            box.body = body.Transform;
            box.lid = lid.Transform;
            box.paper = paper;
            box.ribbon = ribbon;
            box.fold = fold;
            box.light = light;
            box.sparks = sparks;
        });
    }

    /// <summary>Changes the colours of the paper and the ribbon.</summary>
    public void Wrap(Color paperColor, Color ribbonColor) =>
        (paper.Color, ribbon.Color, fold.Color) = (Diorama.Lit(paperColor), Diorama.Lit(ribbonColor), Shaded(Diorama.Lit(ribbonColor)));

    /// <summary>Closes the box and lets it fall in from above.</summary>
    public void Drop()
    {
        Rest();
        isOpen = false;
        lid.LocalEulerAngles = default;
        light.Color = light.Color.WithAlpha(0);
        body.LocalPosition = new(0, DropHeight, 0);
        Play(Tween.LocalPosition(this, body, Vector3.Zero, 0.42f).SetEase(Ease.InQuad).OnComplete(Land));
    }

    /// <summary>Lets the closed box hop repeatedly until its next animation.</summary>
    public void Beckon()
    {
        if (isOpen) return;
        Rest();
        Play(Tween.LocalPosition(this, body, new(0, 0.28f, 0), 0.22f).SetEase(Ease.OutQuad).SetLoops(-1, LoopKind.Yoyo));
        Play(Tween.LocalRotation(this, body, new Vector3(0, 0, 5), 0.11f).SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo));
    }

    public void Tremble(float seconds)
    {
        Rest();
        Play(Tween.ShakeRotation(this, body, seconds, new(0, 4, 9), 7, 40, fadeOut: false));
        Play(Tween.Scale(this, body, new Vector3(1.12f, 0.94f, 1.12f), seconds).SetEase(Ease.InQuad));
        Play(Tween.Alpha(this, light, 0.5f, seconds).SetEase(Ease.InCubic));
    }

    public void Open()
    {
        Rest();
        isOpen = true;
        body.LocalScale = Squashed;
        Play(Tween.Scale(this, body, 1, Style.Slow).SetEase(Ease.OutElastic));
        Play(Tween.LocalRotation(this, lid, new Vector3(OpenAngle, 0, 0), Style.Normal).SetEase(Ease.OutBack));
        light.Color = light.Color.WithAlpha(1);
        Play(Tween.Alpha(this, light, 0.35f, 1).SetEase(Ease.OutQuad));
        sparks.PlayParticles();
    }

    private static void Wrap(SceneObject box, SceneObject top, Material paper, Material ribbon, Material fold)
    {
        AddRibbon(box, 0.36f, 0.71f, 1.02f, ribbon);
        top.Solid("Cube", new(0, 0.11f, 0), new(1.12f, 0.22f, 1.12f), paper);
        AddRibbon(top, 0.11f, 0.24f, 1.14f, ribbon);
        AddBow(top, ribbon, fold);
    }

    // Adds the parts of a chest: a curved lid of planks, metal bands around the box, and a lock.
    private static void Bind(SceneObject box, SceneObject top, Material wood, Material gold)
    {
        const int Planks = 5;
        const float Reach = 0.5f;
        for (var plank = 0; plank < Planks; plank++)
        {
            var turn = 180f / Planks * (plank - Planks / 2);
            var staff = top.Part("Plank", default, new(turn, 0, 0));
            staff.Solid("Cube", new(0, Reach, 0), new(1.02f, 0.08f, 0.34f), wood);
            foreach (var side in new[] { -0.42f, 0.42f }) staff.Solid("Cube", new(side, Reach + 0.01f, 0), new(0.14f, 0.1f, 0.36f), gold);
        }

        foreach (var side in new[] { -0.42f, 0.42f }) box.Solid("Cube", new(side, 0.36f, 0), new(0.14f, 0.73f, 1.03f), gold);
        box.Solid("Cube", new(0, 0.66f, 0), new(1.03f, 0.1f, 1.03f), gold);
        top.Solid("Plate 0,-0.52 0.31,-0.42 0.5,-0.16 0.5,0.16 0.31,0.42 0,0.52", default, new(1, 0.96f, 1), wood, new(0, 0, 90));
        top.Solid("Cube", new(0, -0.02f, -0.54f), new(0.2f, 0.26f, 0.08f), gold);
    }

    // Returns the colour of the inner side of the bow.
    private static Color Shaded(Color ribbon) => Color.Lerp(ribbon, Palette.Read("#7A3B2E"), 0.45f);

    private static void AddRibbon(SceneObject part, float middle, float height, float width, Material ribbon)
    {
        part.Solid("Cube", new(0, middle, 0), new(0.2f, height, width), ribbon);
        part.Solid("Cube", new(0, middle, 0), new(width, height, 0.2f), ribbon);
    }

    // Adds a bow of two loops and two ends.
    private static void AddBow(SceneObject top, Material ribbon, Material fold)
    {
        const string Loop = "0,0 0.16,-0.2 0.46,-0.26 0.66,-0.12 0.68,0.14 0.52,0.3 0.2,0.2";
        const string Hollow = "0.14,0 0.24,-0.1 0.46,-0.14 0.56,-0.04 0.56,0.1 0.46,0.17 0.24,0.1";
        const string End = "0,0 0.14,0.1 0.52,-0.3 0.36,-0.3 0.34,-0.46";
        // Rotate the bow against the rotation of the box, so that it faces the player.
        var bow = top.Part("Bow", new(0, 0.32f, -0.05f), new(0, -Turn, 0));
        foreach (var side in new[] { -1, 1 })
        {
            AddSheet(Loop, 0, 0.2f, ribbon);
            AddSheet(Hollow, -0.02f, 0.2f, fold);
            AddSheet(End, -0.14f, 0.08f, ribbon);

            void AddSheet(string outline, float near, float depth, Material material) =>
                bow.Solid("Plate " + outline, new(0, 0, near), new(side, depth, 1), material, new(-90, 0, 0));
        }

        bow.Solid("Sphere", new(0, 0.1f, -0.06f), new(0.24f, 0.24f, 0.3f), ribbon);
    }

    private void Land()
    {
        GuiSoundManager.Instance?.PlaySound(GuiSoundType.GiftDrop);
        body.LocalScale = Squashed;
        Play(Tween.Scale(this, body, 1, Style.Slow).SetEase(Ease.OutElastic));
    }

    private void Play(Tween motion) => motions.Add(motion.SetRealTime());

    // Stops the movements of the box and puts it upright at its initial position.
    private void Rest()
    {
        foreach (var motion in motions) motion.OnComplete(null).Kill();
        motions.Clear();
        body.LocalPosition = default;
        body.LocalEulerAngles = default;
        body.LocalScale = Vector3.One;
    }
}
