/*
 * Builds one sky object that holds the rainbow, two suns, a moon with stars, clouds and fireworks,
 * and hangs it on the root of the course instead of putting it at a spot on the way. `SpanRainbow`
 * is the entry: it makes the rainbow, passes the sky to the other methods, which add their parts,
 * and attaches the result last. Most things sit on a "Side" part that is turned about the origin,
 * so an angle, a height and a distance place them around the viewer. Starts and ends are taken
 * from bars, beats and scenes, and flat shapes come from `Arc`, `Cloud` and `Ink`.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sky, with the rainbow, the clouds, the sun and the moon.
internal sealed partial class PlayerGudieCourse
{
    private void SpanRainbow()
    {
        const float band = 2.1f, inner = 10, distance = 240;
        const double first = 26;
        var sky = new SceneObject("Sky");
        sky.Add<Backdrop>();
        var bow = sky.Part("Bow", new(0, -62, distance));
        bow.Transform.LocalScale = new(2.66f);
        foreach (var (i, paint) in paints.Bow.Index())
        {
            // The first paint gets the outermost band and the last one the radius 10, so the
            // rainbow fills from the outside in, one band every two beats.
            var (time, radius) = (course.Bar(first) + i * 2 * beat, inner + (paints.Bow.Count - 1 - i) * band);
            // Bands overlap by 0.03 to hide the seams, and each lies 0.4 deeper than the one
            // before, so the overlapping parts don't share a plane.
            bow.Part("Band", new(0, 0, 0.4f * i)).Grows(time, 0.9f, Ease.OutElastic).Board(Arc(radius, radius + band + 0.03f), default, 1, 1, 0.1f, paint);
        }

        // There is one more border than there are bands. The pencil lines start 0.7 bars before
        // the first band and lie at depth 4, behind the colours that later cover them.
        for (var i = 0; i <= paints.Bow.Count; i++)
            bow.Part("Line", new(0, 0, 4)).Grows(course.Bar(first - 0.7) + i * beat / 4, 0.6f, Ease.OutCubic)
                .Board(Arc(inner + i * band - 0.08f, inner + i * band + 0.08f), default, 1, 1, 0.1f, paints.Pencilled);
        // The left cloud appears with the first band and the right one half a beat later, since (1
        // + 1) * beat / 4 is half a beat. They stand in front of the ends of the bow.
        foreach (var side in new[] { -1, 1 })
            bow.Part("Foot", new(side * 15.4f, 3.9f, -1)).Grows(course.Bar(first) + (side + 1) * beat / 4, 0.8f, Ease.OutElastic).Take(Cloud(side));

        // This sun is a part of the bow, so it takes on the bow's distance and its scale of 2.66.
        RaiseSun(bow.Part("Dawn", new(0, 2.6f, 3)));
        DrawMorning(sky);
        DrawEvening(sky);
        DriftClouds(sky);
        LightFireworks(sky);
        sky.SetParent(course.Root);
    }

    // Fireworks burst beside the rainbow from the moment at which the castle is real.
    private void LightFireworks(SceneObject sky)
    {
        (float Angle, float Height, float Size)[] places = [(-17, -5, 8), (18, -3, 9), (-27, -7, 9), (26, -6, 8), (-16, -1, 9), (17, -2, 8), (-24, -6, 8), (28, -7, 9), (-19, -3, 9)];
        // The bursts come one beat apart, from two beats after bar 31 on, and go through three
        // colours in turn.
        foreach (var (i, (angle, height, size)) in places.Index())
            sky.Part("Side", default, new(0, angle, 0)).Part("Firework", new(0, height, 84))
                .Take(SkyFlower.Build(course.Bar(31) + (i + 2) * beat, size, Palette.Read(i % 3 == 0 ? "#FFB428" : i % 3 == 1 ? "#FF5A70" : "#4AC8FF"), fades: 2.4f));
    }

    // Adds clouds that appear with the beat.
    private void DriftClouds(SceneObject sky)
    {
        (float Angle, float Height, float Size)[] clouds =
            [(-10, -9, 0.8f), (8, -12.5f, 1), (-26, -13, 1.3f), (24, -15, 0.8f), (38, -11, 1.4f), (-42, -15, 0.9f)];
        foreach (var (from, to) in new[] { (course.Bar(9), course.Bar(13)), (course.Bar(17), course.Bar(20)) })
            foreach (var (i, (angle, height, size)) in clouds.Index())
            {
                // Leaves out the cloud that would appear behind the serpent's head.
                if (IsSea(from) && i == 1) continue;
                // Turn, growth, and drift are on nested parts, so that they add up. Clouds with an
                // even index leave to the left and the others to the right.
                var cloud = sky.Part("Side", default, new(0, angle, 0)).Part("Cloud", new(0, height, 98)).Grows(from + i * beat, 0.7f)
                    .Part("Drifts", default).Leaves(to, new(i % 2 == 0 ? -70 : 70, 0, 0), 1.6f).Take(Cloud(i % 2 * 2 - 1));
                cloud.Transform.LocalScale = new(size * 0.6f);
            }
    }

    /// <summary>
    /// Builds a cloud from four overlapping discs turned to face the viewer. A `side` of -1 mirrors
    /// it, so that neighbouring clouds don't look alike.
    /// </summary>
    private SceneObject Cloud(int side)
    {
        var cloud = new SceneObject("Cloud");
        foreach (var (x, y, size) in new[] { (-5.4f, -0.8f, 6.4f), (-1.6f, 0.6f, 9.4f), (3.2f, 0, 8), (6.6f, -1.2f, 5.4f) })
            cloud.Solid("Cylinder 24", new(side * x, y, 0), new(size, 0.1f, size), paints.Puff, new(-90, 0, 0));
        return cloud;
    }

    // The sun rises behind the castle.
    private void RaiseSun(SceneObject place)
    {
        const int rays = 14;
        // The rise starts four beats before the end of the song and lasts four beats, so the sun
        // arrives just as the song ends.
        var disc = place.Part("Rise", default).Comes(course.Song.End - 4 * beat, new(0, -14, 0), 4 * beat, Ease.OutCubic);
        disc.Solid("Cylinder 40", default, new(8.4f, 0.1f, 8.4f), paints.Dawn, new(-90, 0, 0));
        for (var i = 0; i < rays; i++)
            disc.Part("Ray", default, new(0, 0, 360f * i / rays)).Board("-0.5,5 0.5,5 0,7", default, 1, 1, 0.1f, paints.Dawn);
    }

    // Adds a sun that is drawn in scene 1 and becomes real in scene 2.
    private void DrawMorning(SceneObject sky)
    {
        const int rays = 16;
        const float size = 10;
        var (rises, goes) = (Scene(2), course.Bar(8) + beat);
        var place = sky.Part("Side", default, new(0, -11, 0)).Part("Morning", new(0, -12.6f, 90));
        place.Transform.LocalScale = new(0.82f);
        // The sketch gets the same radius and number of rays as the real sun and vanishes at
        // `rises`, when the real one grows in its place. Change both together.
        SketchSun(place, rises, size, rays);
        var sun = place.Part("Sun", default).Grows(rises, 0.8f, Ease.OutElastic).Part("Climbs", default).Leaves(goes, new(0, 85, 0), 2.6f, Ease.InSine);
        // A tick turns the wheel by 360 / 16 = 22.5 degrees, which moves a ray to the place of its
        // neighbour. As the rays alternate in colour, the colours seem to swap on the beat.
        var wheel = sun.Part("Rays", new(0, 0, 1)).Ticks(rises, beat, 14, new(0, 0, 360f / rays));
        for (var i = 0; i < rays; i++)
            wheel.Part("Ray", default, new(0, 0, 360f * i / rays)).Board("-1.5,11.6 1.5,11.6 0,16.4", default, 1, i % 2 == 0 ? 1 : 0.94f, 0.1f, i % 2 == 0 ? paints.Bow[1] : paints.Dawn);
        sun.Solid("Cylinder 48", default, new(2 * size, 0.1f, 2 * size), paints.Dawn, new(-90, 0, 0));
        var face = sun.Part("Face", new(0, 1, -0.6f)).Sways(rises, beat, 14, new(0, 0, 5));
        foreach (var side in new[] { -1, 1 })
        {
            // `Answers` reacts to notes, so the times of the winks are wrapped as notes. Both eyes
            // get the same times and close together, squeezed to 0.15 of their height.
            face.Part("Eye", new(side * 3.6f, 1.6f, 0)).Answers(course.Beats(rises + 2, goes, every: 6).Select(static wink => new PlayedNote(wink, 60, 1)),
                static wink => (wink.stretch, wink.release) = (new(1.2f, 0.15f, 1), 0.4f)).Solid("Cylinder 20", default, new(1.5f, 0.1f, 2.3f), paints.Lash, new(-90, 0, 0));
            face.Solid("Cylinder 20", new(side * 5.7f, -1.6f, 0), new(3, 0.1f, 2.4f), paints.Bow[1], new(-90, 0, 0));
        }

        face.Board(Ink.Stroke(Ink.Round(new(-3.4f, -2, 0.3f), new(-1.9f, -3.7f, 0.8f), new(0, -4.3f, 0.9f), new(1.9f, -3.7f, 0.8f), new(3.4f, -2, 0.3f))), default, 1, 1, 0.1f, paints.Lash);
    }

    // A pencil draws the sun. The drawing disappears at the time `real`.
    private void SketchSun(SceneObject place, double real, float size, int rays)
    {
        const float line = 0.5f;
        var bar = 4 * beat;
        // The sketch takes three bars: one for the circle, one for the rays and one for the face.
        // `real` must therefore be at least three bars into the song, or the first times are
        // negative.
        var (circle, spikes, face) = (real - 3 * bar, real - 2 * bar, real - bar);
        // One arc covers a sixteenth of the circle when `rays` is 16. It is reused with a
        // different turn for each piece, and the pieces appear a quarter of a beat apart.
        var (step, piece) = (360f / rays, Ink.Stroke(Ink.Round([.. Enumerable.Range(0, 4).Select(i => Around(i / 3f, size, line))])));
        for (var i = 0; i < rays; i++)
        {
            Draw(circle + i * bar / rays, piece, -step * i);
            Draw(spikes + i * bar / rays, Ink.Stroke(new(-1.5f, 11.6f, line), new(0, 16.4f, line), new(1.5f, 11.6f, line)), -step * i);
        }

        // The last of the 13 points is at 12 / 12.5 of a full turn, so the outline stays slightly
        // open, like one drawn by hand. The heights already include the 1 by which the real face
        // is raised: 1.6 + 1 = 2.6.
        foreach (var side in new[] { -1, 1 })
            Draw(face + (side + 1) * beat / 2, Ink.Stroke(Ink.Round([.. Enumerable.Range(0, 13).Select(i =>
                new Vector3(side * 3.6f + 0.8f * MathF.Cos(i * MathF.Tau / 12.5f), 2.6f + 1.2f * MathF.Sin(i * MathF.Tau / 12.5f), line))])));
        Draw(face + 2 * beat, Ink.Stroke(Ink.Round(new(-3.4f, -1, line), new(-1.9f, -2.7f, line), new(0, -3.3f, line), new(1.9f, -2.7f, line), new(3.4f, -1, line))));

        // The pencil makes two turns of one bar each, clockwise from the top, which keeps it at
        // the piece that is just appearing. In the second turn it also moves out and back once per
        // ray: 32 moves of half a ray's time fill the bar.
        place.Part("Pencil", new(0, 0, -2)).Ticks(circle, bar, 2, new(0, 0, -360), Ease.Linear)
            .Part("Tip", new(0, size, 0)).Floats(spikes, bar / rays / 2, 2 * rays, new(0, 6, 0)).Take(Crayon(circle, face, 9, paints.Sun));

        // The line grows at its own time, and its inner part goes at `real` within 0.01 seconds,
        // so the whole sketch vanishes at once.
        void Draw(double time, string outline, float turn = 0) =>
            place.Part("Line", default, new(0, 0, turn)).Grows(time, 0.12f, Ease.OutQuad).Part("Gone", default).Leaves(real, default, 0.01f)
                .Board(outline, default, 1, 1, 0.1f, paints.Pencilled);

        Vector3 Around(float share, float radius, float width)
        {
            // Sine gives x and cosine gives y, so a share of 0 is the top and larger shares go
            // clockwise, matching the negative turns of the pieces.
            var (sin, cos) = MathF.SinCos(share * MathF.Tau / rays);
            return new(radius * sin, radius * cos, width);
        }
    }

    // Adds a sleeping moon and some stars.
    private void DrawEvening(SceneObject sky)
    {
        const int steps = 14;
        var (rises, goes) = (Scene(4), course.Bar(25) - beat);
        // Goes down the left half of a circle and back up a narrower ellipse. The way back leaves
        // out both tips, because the two curves meet there and the points would be doubled.
        var crescent = Enumerable.Range(0, steps + 1).Select(static i => Around(i, 1)).Concat(Enumerable.Range(1, steps - 1).Select(static i => Around(steps - i, 0.42f)));
        var moon = sky.Part("Side", default, new(0, 3, 0)).Part("Evening", new(0, -13, 90)).Comes(rises, new(0, -30, 0), 2 * beat)
            .Part("Sets", default).Leaves(goes, new(0, -30, 0), 1.2f, Ease.InBack).Part("Rocks", default, new(0, 0, -14)).Sways(rises, 2 * beat, 10, new(0, 0, 7));
        moon.Board(Ink.Shape(crescent), default, 6.4f, 6.4f, 0.1f, paints.Dawn);
        // At a scale of 6.4 the crescent reaches from about x = -6.4 to -2.7 at its middle. The
        // closed eye and the mouth have to stay within that strip.
        moon.Board(Ink.Stroke(new(-5, 0.9f, 0.2f), new(-4.2f, 0.3f, 0.45f), new(-3.3f, 0.8f, 0.2f)), new(0, 0, -0.3f), 1, 1, 0.1f, paints.Lash);
        moon.Board(Ink.Stroke(new(-4.1f, -1.9f, 0.2f), new(-3.3f, -2.4f, 0.45f), new(-2.6f, -2, 0.2f)), new(0, 0, -0.3f), 1, 1, 0.1f, paints.Lash);
        // Stars appear one beat apart and set 0.1 seconds apart, following the moon.
        foreach (var (i, (angle, height, size)) in new[] { (9f, -9f, 1.6f), (13, -12.5f, 1.1f), (-9, -10, 1.3f), (20, -9.5f, 1.4f), (-18, -12, 1.2f), (30, -11, 1.6f), (-29, -9, 1.5f) }.Index())
            sky.Part("Side", default, new(0, angle, 0)).Part("Star", new(0, height, 90)).Grows(rises + (i + 2) * beat, 0.5f)
                .Part("Goes out", default).Leaves(goes + 0.1 * i, new(0, -30, 0), 1.2f, Ease.InBack)
                .Part("Twinkles", default).Sways(rises, beat, 24, new(0, 0, 14)).Solid("Star 5", default, new(2 * size, 0.1f, 2 * size), paints.Dawn, new(-90, 0, 0));

        // Returns a point on the left half of an ellipse that is `broad` times as wide as high.
        static Vector2 Around(int step, float broad)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * step / steps);
            return new(-broad * sin, cos);
        }
    }

    /// <summary>
    /// Returns the upper half of a ring as a closed outline, with its centre at the origin. Two of
    /// them, one turned by 180 degrees, make a full ring, as in the bow of the drawn key.
    /// </summary>
    private static string Arc(float inner, float outer)
    {
        const int corners = 28;
        var outside = Enumerable.Range(0, corners + 1).Select(i => Around(outer, i));
        // The inner edge runs backwards, from the left end to the right, so that the outline goes
        // round the band without crossing itself.
        return Ink.Shape(outside.Concat(Enumerable.Range(0, corners + 1).Select(i => Around(inner, corners - i))));

        static Vector2 Around(float radius, int i) => radius * new Vector2(MathF.Cos(MathF.PI * i / corners), MathF.Sin(MathF.PI * i / corners));
    }
}
