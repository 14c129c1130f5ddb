/*
 * Builds the jester head and describes its matching tail. Build and BuildThumb each run Make
 * afresh, so the head and its thumbnail are separate object trees from one recipe. Make shapes the
 * body first, then adds clips that address the horns by name, then effects tied to the head's
 * direction event. Tail shares only the three colours with the rest.
 */
namespace Segno.Game;

/// <summary>A fool's cap that swings its bells and throws confetti at each turn.</summary>
internal static class JesterLook
{
    private const string Pink = "F0287F";
    private const string Teal = "12A8A0";
    private const string Gold = "FFC83A";

    /// <summary>
    /// Paint 0 is the line's own colour, so 1, 2 and 3 select Pink, Teal and Gold. Pink lies on the
    /// left and Teal on the right, as on the Left and Right horns.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Pink, Teal, Gold)
        .Rail(0, 0, 0.6f, 0.8f).Bar(1, -0.4f, 0.2f, 0.8f).Bar(2, 0.4f, 0.2f, 0.8f).Knot(3, "Sphere 10", new(0, 0.36f, 0), new(0.8f));

    [Template("Heads/Jester")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/JesterThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static Mesh Lozenge() => Mesh.Join([(Mesh.Shape("Plate 0,0.5 -0.25,0 0,-0.5 0.25,0"), Matrix4x4.CreateScale(1, 0.06f, 1))]);

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Jester");
        var (pink, teal, gold) = (HeadPaint.Matte(Pink), HeadPaint.Matte(Teal), HeadPaint.Glossy(Gold, 0.2f));
        head.Body.Solid("Sphere 14", new(0, -0.04f, 0), new(0.98f), HeadPaint.Matte("FFF4E6"));
        head.Body.Solid("Cylinder 16", new(0, 0.24f, 0), new(1.04f, 0.16f, 1.04f), gold);
        // Horn pieces are laid out along +Z, and the part's turn then points the horn to its side.
        // The names are also the paths in the clips below, so rename both together.
        foreach (var (name, turn, paint) in ((string, float, Material)[])[("Left", -100, pink), ("Right", 100, teal), ("Back", 180, gold)])
        {
            var horn = head.Body.Part(name, new(0, 0.36f, 0), new(0, turn, 0));
            horn.Solid("Cone 8", new(0, 0.26f, 0.24f), new(0.62f, 0.9f, 0.62f), paint, new(44, 0, 0));
            horn.Solid("Cone 8", new(0, 0.34f, 0.72f), new(0.36f, 0.6f, 0.36f), paint, new(110, 0, 0));
            horn.Solid("Sphere 8", new(0, 0.22f, 1), new(0.32f), gold);
        }

        head.Moves(
            Clips.Of("idle", 0.8f, Sway("Left", 6), Sway("Right", -6), Sway("Back", 8)),
            Clips.Of("turn", 0.4f, Jump("Left"), Jump("Right"), Jump("Back")));
        head.Burst(head.Head.OnDirectionChanged, 10, 1, 0.34f).Shows("Cube", Pink, Teal);
        head.Burst(head.Head.OnDirectionChanged, 5, 1, 0.3f).Shows("Sphere 6", Gold);
        var lozenges = head.Strew(0.9f, 2.4f, 1).From(new(0, 0.31f, -0.7f)).Shows(Lozenge(), Pink, Teal).Standing().Growing();
        head.Root.Add<ModuleCharacter>(row => (row.pss, row.resultTransform) = ([lozenges], lozenges.Transform));
        return head;

        // The first and last keys are equal, so the clip can repeat without a jump.
        static (string, string, (float, float)[]) Sway(string horn, float angle) => (horn, "LocalEulerAngles.X", [(0, -angle), (0.4f, angle), (0.8f, -angle)]);
        static (string, string, (float, float)[]) Jump(string horn) => (horn, "LocalEulerAngles.X", [(0, 0), (0.1f, -38), (0.26f, 16), (0.4f, 0)]);
    }
}
