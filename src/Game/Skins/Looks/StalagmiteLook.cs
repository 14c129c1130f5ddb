/*
 * Builds a cluster of ice crystals as the head and prepares the particles that stand up like
 * spikes. Make shapes the cluster and then passes the particle system and a start size to the
 * StalagmitHead component. Spike supplies the mesh for those particles, and a separate burst
 * answers a kill. Tail leans two crystals apart at each knot.
 */
namespace Segno.Game;

/// <summary>A head of ice: crystals shoot up where the line turns.</summary>
internal static class StalagmiteLook
{
    private const string Ice = "35C4F0";
    private const string Pale = "C9F3FF";

    /// <summary>
    /// The line's own colour fills the middle bar, and Ice, as paint 1, colours the side rails and
    /// both knot crystals.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Ice).Rail(0, 0, 0.6f, 1).Rail(1, 0.4f, 0.22f, 0.62f)
        .Knot(1, "Crystal 6", new(0, 0.3f, 0), new(0.8f, 2, 0.8f), new(0, 0, 14))
        .Knot(1, "Crystal 6", new(0.36f, 0.1f, 0.2f), new(0.5f, 1.3f, 0.5f), new(0, 0, -26));

    [Template("Heads/Stalagmite")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/StalagmiteThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<StalagmitHead> Make()
    {
        var head = new HeadBuilder<StalagmitHead>("Stalagmite");
        var (ice, pale) = (HeadPaint.Glossy(Ice, 0.15f), HeadPaint.Glossy(Pale, 0.2f));
        head.Body.Solid("Crystal 6", new(0, 0.42f, 0), new(0.95f, 2.1f, 0.95f), pale, new(24, 0, 0));
        // Mirrors a front and a back crystal to both sides. The sign of side also flips the tilt,
        // so the tops lean outwards. The right pair is scaled to 0.82, which breaks the symmetry,
        // but its positions are not scaled.
        foreach (var (side, size) in ((float, float)[])[(-1, 1), (1, 0.82f)])
        {
            head.Body.Solid("Crystal 6", new(side * 0.42f, 0.08f, 0.2f), new Vector3(0.62f, 1.5f, 0.62f) * size, ice, new(20, 0, side * -34));
            head.Body.Solid("Crystal 6", new(side * 0.32f, 0, -0.36f), new Vector3(0.5f, 1.1f, 0.5f) * size, ice, new(-30, 0, side * -24));
        }

        var crystals = head.Strew(0, 2.4f, 1).From(new(0, -0.3f, 0), new(2.2f, 0, 2.2f)).Shows(Spike(), Ice, Pale).Standing().Growing();
        // Caps the system at 40 living particles, however often the head asks for more.
        crystals.MaxParticles = 40;
        (head.Head.ps, head.Head.startSize) = (crystals, 1.7f);
        head.Burst(head.Head.OnKilled, 14, 0.9f, 0.5f).Shows("Crystal 6", Ice, Pale);
        return head;
    }

    // Particles scale equally in all directions, so the mesh itself has to be slender.
    private static Mesh Spike() => Mesh.Join([(Mesh.Shape("Crystal 6"), Matrix4x4.CreateScale(0.36f, 1, 0.36f))]);
}
