/*
 * Assembles the wizard's head, its animation clips and its particle effects, and describes the
 * tail in the same colours. Make lets AddWizard shape the robe and hat and AddLights add the
 * circling crystals, then defines clips whose paths name those parts. Bursts answer three events
 * of the head: a change of direction, a touch of the background and a kill. Build returns the
 * finished tree, while BuildThumb asks a second, separate one for its thumbnail.
 */
namespace Segno.Game;

/// <summary>A wizard with three circling lights. At each turn, a star in a ring appears around him. Small stars rise behind him.</summary>
internal static class MageLook
{
    private const string Violet = "5B2BB8";
    private const string Night = "371A78";
    private const string Gold = "FFCB45";
    private const string Spell = "5CE1FF";

    /// <summary>
    /// Paints 1 and 2 are Violet and Gold. The thin Gold rails are 0.92 high against 0.86 for the
    /// middle bar, so they show as raised edges.
    /// </summary>
    public static SkinTail Tail() => new SkinTail(Violet, Gold).Rail(0, 0, 0.56f, 0.86f).Rail(1, 0.4f, 0.24f, 0.7f).Rail(2, 0.3f, 0.05f, 0.92f)
        .Knot(2, "Star 5", new(0, 0.5f, 0), new(1.3f, 0.5f, 1.3f)).Knot(1, "Cylinder 16", new(0, 0.06f, 0), new(1.16f, 0.5f, 1.16f));

    [Template("Heads/Mage")]
    internal static SceneObject Build() => Make().Root;

    [Template("Heads/MageThumb")]
    internal static SceneObject BuildThumb() => Make().Thumb();

    private static HeadBuilder<DragonHead> Make()
    {
        var head = new HeadBuilder<DragonHead>("Mage");
        AddWizard(head.Body);
        AddLights(head);
        // Paths such as "Hat/Tip" follow the nesting of parts in AddWizard, so a renamed or moved
        // part needs the same change here. The hat rests at height 0.3 there, and idle leaves the
        // height alone, so turn begins and ends on 0.3. In death the robe shrinks to nothing
        // towards its foot, because its part sits at -0.5 and scales about that point, while the
        // hat drops and ends upside down.
        head.Moves(
            Clips.Of("idle", 1.2f, ("Hat", "LocalEulerAngles.Z", [(0, -4), (0.6f, 4), (1.2f, -4)]),
                ("Hat/Tip", "LocalEulerAngles.X", [(0, -8), (0.3f, 4), (0.9f, 10), (1.2f, -8)])),
            Clips.Of("turn", 0.44f, ("Hat", "LocalPosition.Y", [(0, 0.3f), (0.12f, 0.74f), (0.34f, 0.24f), (0.44f, 0.3f)]),
                ("Hat", "LocalEulerAngles.Y", [(0, 0), (0.44f, 360)])),
            Clips.Of("death", 0.9f,
                ("Hat", "LocalPosition.Y", [(0, 0.3f), (0.25f, 1.9f), (0.8f, -0.5f), (0.9f, -0.44f)]),
                ("Hat", "LocalEulerAngles.Z", [(0, 0), (0.8f, 200), (0.9f, 180)]),
                ("Robe", "LocalScale.Y", [(0, 1), (0.2f, 0)])));

        head.Strew(2, 1.3f, 0.6f).From(new(0, 0.2f, -0.5f), new(1.5f, 0.4f, 0)).Pictures("star", Gold, Spell).Velocity = new(0, 0.9f, 0);
        var sign = head.Burst(head.Head.OnDirectionChanged, 1, 1, 4).Pictures("ring", Spell).Standing(new(90, 0, 0)).From(new(0, 0.12f, 0));
        AddSign(sign, 4);
        // The star lies 0.02 above the ring, which keeps the two flat pictures out of the same
        // plane.
        AddSign(head.Burst(head.Head.OnDirectionChanged, 1, 1, 2.6f).Pictures("star", Gold).Standing(new(90, 0, 0)).From(new(0, 0.14f, 0)), 2.6f);
        head.Burst(head.Head.OnDirectionChanged, 8, 0.8f, 0.6f).Pictures("star", Gold, Spell);
        head.Burst(head.Head.OnBackgroundTouched, 14, 0.8f, 0.6f).Pictures("star", Violet, Spell);
        head.Burst(head.Head.OnKilled, 30, 1.3f, 0.9f).Pictures("star", Gold, Violet);
        return head;
    }

    private static void AddWizard(SceneObject body)
    {
        var (violet, night, gold) = (HeadPaint.Matte(Violet), HeadPaint.Matte(Night), HeadPaint.Glossy(Gold, 0.25f));
        var robe = body.Part("Robe", new(0, -0.5f, 0));
        robe.Solid("Cone 12", new(0, 0.6f, 0), new(1.16f, 1.3f, 1.16f), night);
        robe.Solid("Sphere 10", new(0, 0.66f, 0.1f), new(0.6f), HeadPaint.Matte("FFE1C4"));
        robe.Solid("Cone 8", new(0, 0.4f, 0.36f), new(0.5f, 0.8f, 0.36f), HeadPaint.Matte("FFFFFF"), new(160, 0, 0));

        var hat = body.Part("Hat", new(0, 0.3f, 0));
        hat.Solid("Cylinder 18", new(0, 0.02f, 0), new(1.6f, 0.1f, 1.6f), violet);
        hat.Solid("Cylinder 18", new(0, 0.13f, 0), new(0.94f, 0.16f, 0.94f), gold);
        hat.Solid("Cone 12", new(0, 0.56f, 0), new(0.92f, 1, 0.92f), violet);
        hat.Part("Tip", new(0, 0.78f, 0)).Solid("Cone 10", new(0, 0.2f, -0.2f), new(0.42f, 0.74f, 0.42f), violet, new(-56, 0, 0));
    }

    private static void AddLights(HeadBuilder<DragonHead> head)
    {
        // The circle is tilted by 8 degrees, and its children sit 120 degrees apart at a radius of
        // 1.12. Only the parent rotates, so the spacing holds. At 320 degrees per second, one
        // round takes 1.125 seconds.
        var circle = head.Body.Part("Lights", new(0, 0.24f, 0), new(8, 0, 0));
        circle.Add<SimpleRotate>(spin => spin.DegPerSec = 320);
        foreach (var (index, color) in ((string[])[Spell, Gold, "FF6FB5"]).Index())
            head.AddRibbon(circle.Part("Light", default, new(0, index * 120, 0))
                .Solid("Crystal 6", new(0, 0, 1.12f), new(0.3f, 0.5f, 0.3f), HeadPaint.Glossy(color, 0.6f)),
                color, 0.2f, 0.5f);
    }

    /// <summary>
    /// Turns a burst into a still, flat sign by overwriting the speed, gravity and size of the
    /// system it is given. The size must repeat the one passed to Burst, as both callers do.
    /// </summary>
    private static void AddSign(ParticleSystem sign, float size)
    {
        sign.StartSpeed = default;
        sign.Gravity = 0;
        sign.StartSize = new(size, size);
        sign.RotationSpeed = 120;
        // For size 4 the sign opens from 0.8 to 4 in the first 0.3 of its life, then creeps to 4.2
        // while it fades out.
        sign.SizeOverLife = new([new(0, 0.2f, 6, 6), new(0.3f, 1, 0, 0), new(1, 1.05f, 0, 0)]);
        sign.AlphaOverLife = new([new(0, 0.95f, 0, 0), new(0.5f, 0.8f, 0, 0), new(1, 0, -2, 0)]);
    }
}
