/*
 * Builds the headphones skin: a nodding cube with ear cups, and a particle system for notes that
 * is driven through the Headphones component. Each turn of the line calls EmmitParticle on that
 * component, which holds the system. The component and the notes belong to the root, so the
 * interface model keeps only the nodding face.
 */
namespace Segno.Game;

/// <summary>A head with headphones; notes fly up at each turn.</summary>
internal static class HeadphonesLook
{
    private const string Coral = "FF5C5C";

    public static SkinTail Tail() =>
        new SkinTail(Coral).Rail(0, 0, 0.72f, 0.9f).Rail(1, 0.44f, 0.14f, 0.7f).Knot(1, "Cylinder 16", new(0, 0.3f, 0), new(0.62f, 0.42f, 0.62f));

    [Template("Heads/Headphones")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/HeadphonesThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<CustomizedHead> Make()
    {
        var head = new HeadBuilder<CustomizedHead>("Headphones");
        var (skin, dark) = (HeadPaint.Matte("FFFFFF"), HeadPaint.Matte("3A2E45"));
        var face = head.Body.Part("Face", default);
        face.Solid("Cube", new(0, 0, 0), new(0.92f), skin);
        face.Solid("Torus 24", new(0, 0.12f, 0), new(1.62f, 1.7f, 1.5f), HeadPaint.Matte(Coral), new(90, 0, 0));
        // Each side gets a dark cushion and, further out, a coral shell, both turned so that their
        // axis runs through the ears.
        foreach (var side in (int[])[-1, 1])
        {
            face.Solid("Cylinder 16", new(side * 0.56f, 0, 0), new(0.86f, 0.2f, 0.86f), dark, new(0, 0, 90));
            face.Solid("Cylinder 16", new(side * 0.76f, 0, 0), new(0.72f, 0.26f, 0.72f), HeadPaint.Matte(Coral), new(0, 0, 90));
        }

        // Moves takes the default state's name from this clip, so it need not be called idle.
        head.Moves(Clips.Of("nod", 0.9f, ("Face", "LocalEulerAngles.X", [(0, -6), (0.45f, 7), (0.9f, -6)])));
        // With zero per unit and no rate over time, the system emits nothing by rate.
        var notes = head.Strew(0, 0.9f, 1);
        notes.Transform.LocalPosition = new(0, 0.9f, 0);
        notes.Pictures("music", Coral, "FFFFFF");
        notes.Shape = EmitterShape.Box;
        notes.ShapeSize = new(1, 0, 0.6f);
        // Strew computes a limit of only 8 from the zero rate, so this raises it to leave room for
        // notes from several turns.
        notes.MaxParticles = 24;
        notes.Flutter = 0.3f;
        notes.PlaysOnAwake = true;
        var music = head.Root.Add<Headphones>(music => music.ps = notes);
        head.Head.OnDirectionChanged.Wire(music, nameof(music.EmmitParticle));
        return head;
    }
}
