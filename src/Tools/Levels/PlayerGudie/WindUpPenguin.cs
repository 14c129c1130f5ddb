/*
 * Builds a toy penguin from simple solids, and a set of keys that fit into its back. The
 * constructor nests the parts: Whole carries the size, Stand the yaw, and inside them the hopping
 * parts carry the body, head, wings and keyhole. Hops, nods and wing beats all answer the same
 * stored notes, so they stay in step. The key methods return separate objects that grow along y
 * from about the origin; a caller has to place them at Keyhole.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>A wind-up penguin with a keyhole in its back. It moves only while the tune plays.</summary>
internal sealed class WindUpPenguin
{
    private readonly PlayerGudiePaints paints;
    /// <summary>
    /// Held as an array because the hops, the head and both wings each go through the notes, while
    /// the sequence passed in is read just once.
    /// </summary>
    private readonly PlayedNote[] tune;

    /// <param name="yaw">Rotation in degrees. With 0, the penguin faces the player and hides its keyhole.</param>
    public WindUpPenguin(PlayerGudiePaints paints, IEnumerable<PlayedNote> tune, float size, float yaw)
    {
        (this.paints, this.tune) = (paints, [.. tune]);
        Whole.Transform.LocalScale = new(size);
        Stand = Whole.Part("Stands", default, new(0, yaw, 0));
        // Hops and AddHead read the tune field, so it must be set before this. Everything below
        // hangs on the returned part, not on Stand, or it would stay behind when the penguin hops.
        var body = Hops(Stand);
        body.Solid("Facets 14", new(0, 2.5f, 0), new(3.5f, 4.7f, 3.2f), paints.Coat);
        body.Solid("Facets 12", new(0, 2.2f, -0.55f), new(2.8f, 3.9f, 2.5f), paints.White);
        body.Solid("Torus 20", new(0, 4.25f, 0), new(2.9f, 3.4f, 2.8f), paints.Roof);
        AddHead(body.Part("Head", new(0, 5.4f, -0.1f)));
        foreach (var side in new[] { -1, 1 })
        {
            body.Solid("Facets 8", new(side * 0.85f, 0.2f, -0.8f), new(1.4f, 0.5f, 2.1f), paints.Sun);
            // The part sits at the shoulder and its solid hangs 1.4 below, so the wing swings from
            // its upper end. The factor side keeps the two swings mirrored.
            body.Part("Wing", new(side * 1.5f, 3.9f, 0), new(0, 0, side * 24)).Answers(this.tune, wing => (wing.turn, wing.release) = (new(0, 0, side * 42), 0.45f))
                .Solid("Facets 8", new(0, -1.4f, 0), new(0.6f, 3.1f, 1.5f), paints.Coat);
        }

        body.Solid("Cylinder 16", new(0, 2.7f, 1.55f), new(1.5f, 0.3f, 1.5f), paints.Sun, new(90, 0, 0));
        // The first turn points y out of the back; the second turns the key about its own length,
        // so that its x axis points up. The origin lies slightly inside the disc, which spans z
        // 1.4 to 1.7, so a key's tip is sunk in it.
        Keyhole = body.Part("Keyhole", new(0, 2.7f, 1.6f), new(90, 0, 0)).Part("Turned", default, new(0, 90, 0));
    }

    public SceneObject Whole { get; } = new("Wind-up penguin");

    /// <summary>The whole penguin. The origin is between its feet.</summary>
    public SceneObject Stand { get; }

    /// <summary>The origin of a key. The y axis points out of the penguin's back.</summary>
    public SceneObject Keyhole { get; }

    /// <summary>Builds a key that stands upright, with its tip at the origin.</summary>
    public static SceneObject Key(Material gold)
    {
        var key = new SceneObject("Key");
        key.Solid("Prism 8", new(0, 0.7f, 0), new(0.36f, 1.4f, 0.36f), gold);
        key.Solid("Facets 8", new(0, 1.5f, 0), new(0.8f, 0.7f, 0.6f), gold);
        foreach (var side in new[] { -1, 1 }) key.Solid("Torus 20", new(side * 1, 2.2f, 0), new(2.1f, 2.4f, 2.1f), gold, new(90, 0, 0));
        return key;
    }

    public SceneObject FlowerKey()
    {
        const int petals = 9;
        var key = new SceneObject("Flower");
        key.Solid("Prism 7", new(0, 1, 0), new(0.3f, 2, 0.3f), paints.Highland);
        key.Solid("Facets 7", new(0.6f, 0.9f, 0), new(1.2f, 0.5f, 0.3f), paints.Highland, new(0, 0, 30));
        // Nine petals stand 40 degrees apart. Each turns about the flower's middle at height 3,
        // and the disc added last hides their inner ends.
        for (var i = 0; i < petals; i++)
            key.Part("Petal", new(0, 3, 0), new(0, 0, 360f * i / petals)).Solid("Facets 7", new(0, 1.15f, 0), new(0.85f, 1.5f, 0.4f), paints.Sun);
        key.Solid("Facets 12", new(0, 3, 0), new(1.7f, 1.7f, 0.9f), paints.Wood);
        return key;
    }

    public SceneObject CrayonKey()
    {
        var key = new SceneObject("Crayon");
        key.Solid("Cylinder 12", new(0, 0.3f, 0), new(1.1f, 0.6f, 1.1f), paints.Roof);
        key.Solid("Prism 6", new(0, 2.4f, 0), new(1.2f, 3.6f, 1.2f), paints.Leaf);
        key.Solid("Cone 6", new(0, 4.8f, 0), new(1.2f, 1.2f, 1.2f), paints.Pale);
        key.Solid("Cone 6", new(0, 5.15f, 0), new(0.5f, 0.5f, 0.5f), paints.Leaf);
        return key;
    }

    public SceneObject CarrotKey()
    {
        var key = new SceneObject("Carrot");
        // Turned upside down, so that the point of the cone is at the origin and the leaves sprout
        // from its broad end.
        key.Solid("Cone 10", new(0, 1.5f, 0), new(1.5f, 3, 1.5f), paints.Carrot, new(180, 0, 0));
        foreach (var lean in new[] { -32, 0, 32 })
            key.Part("Leaf", new(0, 2.9f, 0), new(0, 0, lean)).Solid("Facets 7", new(0, 0.8f, 0), new(0.5f, 1.8f, 0.5f), paints.Highland);
        return key;
    }

    public SceneObject UmbrellaKey()
    {
        const int panels = 8;
        var key = new SceneObject("Umbrella");
        key.Solid("Prism 6", new(0, 2, 0), new(0.25f, 4, 0.25f), paints.Wood);
        // Each panel is a triangle with half-width 0.41 at distance 1, which is about the tangent
        // of 22.5 degrees, so eight of them close the circle. The number must stay even, or two
        // panels of the same colour would meet.
        for (var i = 0; i < panels; i++)
            key.Part("Panel", new(0, 3.4f, 0), new(0, 360f * i / panels, 0)).Solid("Plate 0,0 1,-0.41 1,0.41", new(0, 0.9f, 0), new(2.8f, 0.2f, 2.8f),
                i % 2 == 0 ? paints.Roof : paints.White, new(0, 0, -32));
        return key;
    }

    /// <summary>Builds a mast with a sail. The x axis points up.</summary>
    public SceneObject SailKey()
    {
        var key = new SceneObject("Sail");
        key.Solid("Prism 6", new(0, 0.5f, 0), new(0.3f, 1.2f, 0.3f), paints.Wood);
        // The mast lies along x, because x points up in the keyhole. It runs from -1.5 to 5.5.
        key.Solid("Prism 6", new(2, 1, 0), new(0.3f, 7, 0.3f), paints.Wood, new(0, 0, 90));
        key.Board("-0.9,1.3 5.4,1.3 -0.9,5.4", default, 1, 1, 0.15f, paints.White);
        // A stripe on the sail: its upper corners lie on the sail's sloping edge, and it is
        // thicker than the sail so that it shows.
        key.Board("0.6,1.3 2,1.3 2,3.5 0.6,4.42", new(0, 0, 0), 1, 1, 0.25f, paints.Roof);
        return key;
    }

    public SceneObject StarKey()
    {
        var key = new SceneObject("Star");
        key.Solid("Star 5", new(0, 2.3f, 0), new(4.6f, 0.8f, 4.6f), paints.Sun, new(-90, 0, 0));
        return key;
    }

    public SceneObject FishKey()
    {
        var key = new SceneObject("Fish");
        key.Solid("Facets 12", new(0, 1.9f, 0), new(2, 3.8f, 1), paints.Roof);
        // The fish is stuck in head first, with its eyes near the origin and its tail at the far
        // end. Here side mirrors the tail and fins across x, but the eyes across z, one on each
        // flat face.
        foreach (var side in new[] { -1, 1 })
        {
            key.Solid("Facets 7", new(side * 0.7f, 4, 0), new(0.9f, 1.9f, 0.4f), paints.Sun, new(0, 0, side * -38));
            key.Solid("Facets 8", new(0.3f, 0.9f, side * 0.42f), new(0.6f), paints.White);
            key.Solid("Facets 6", new(0.3f, 0.85f, side * 0.62f), new(0.3f), paints.Dark);
            key.Solid("Cone 4", new(side * 1.1f, 2, 0), new(0.9f, 1, 0.3f), paints.Sun, new(0, 0, side * -70));
        }

        return key;
    }

    public SceneObject MoonKey()
    {
        const int steps = 14;
        // The outline goes down the outer arc in 15 points and back up the inner one in 13,
        // leaving out both tips, which the arcs share. Only x is scaled by broad: at step 7 the
        // arcs pass through (-1, 0) and (-0.4, 0), and at both ends they meet.
        var crescent = Enumerable.Range(0, steps + 1).Select(static i => Around(i, 1)).Concat(Enumerable.Range(1, steps - 1).Select(static i => Around(steps - i, 0.4f)));
        var key = new SceneObject("Moon");
        key.Board(Ink.Shape(crescent), new(1, 2.1f, 0), 2.2f, 2.2f, 0.7f, paints.Sun);
        return key;

        static Vector2 Around(int step, float broad)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * step / steps);
            return new(-broad * sin, cos);
        }
    }

    private void AddHead(SceneObject head)
    {
        head.Answers(tune, nod => (nod.turn, nod.release) = (new(-10, 0, 0), 0.5f));
        head.Solid("Facets 14", default, new(2.9f, 2.6f, 2.6f), paints.Coat);
        foreach (var side in new[] { -1, 1 })
        {
            // The face is layered towards negative z, the front: the white reaches just beyond the
            // coat, and the pupil just beyond the white.
            head.Solid("Facets 10", new(side * 0.6f, 0.05f, -0.62f), new(1.4f, 1.7f, 1.5f), paints.White);
            head.Solid("Facets 8", new(side * 0.62f, 0.25f, -1.28f), new(0.5f, 0.62f, 0.3f), paints.Dark);
        }

        head.Solid("Cone 8", new(0, -0.3f, -1.75f), new(0.95f, 1.4f, 0.7f), paints.Sun, new(-90, 0, 0));
    }

    // Hops at each note of the tune, and leans to the left and to the right in turn.
    private SceneObject Hops(SceneObject part)
    {
        // Notes with even and odd indices get a nested part each, since one part has a single
        // lean. Notes 0, 2, 4 turn it by 11 degrees and notes 1, 3, 5 by -11. An empty tune gives
        // no groups, and the part passed in comes back unchanged.
        foreach (var (side, notes) in tune.Index().GroupBy(static note => note.Index % 2, static note => note.Item).Select(static notes => (notes.Key, notes)))
            part = part.Part("Hops", default).Answers(notes, hop => (hop.move, hop.turn, hop.release) = (new(0, 0.7f, 0), new(0, 0, side == 0 ? 11 : -11), 0.45f));
        return part;
    }
}
