/*
 * Draws the large crayon pictures behind the path and the whale beneath it, timed by the bars of
 * the song. DrawPictures holds the schedule: Show puts the large drawings up one after another,
 * Frame adds smaller pairs at the sides, and both hang on `front`, which comes along with the
 * course. The methods that return a CrayonDrawing only build joints and shapes; the Draw call then
 * sets the times and Within limits when the result is there. Shapes use the coordinates of the
 * whole drawing even when they belong to a joint. Later shapes cover earlier ones, so the order of
 * calls matters.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;
using Limb = Segno.Tools.CrayonDrawing.Limb;

namespace Segno.Tools;

// One large drawing for each sheet of paper. A penguin looks for its key in all of them.
internal sealed partial class PlayerGudieCourse
{
    private void DrawPictures()
    {
        var sky = new SceneObject("Drawings");
        sky.Add<Backdrop>();
        sky.SetParent(course.Root);
        // The quake falls on bar 9, the moment at which the rocket below leaves. The two must be
        // moved together.
        course.Put(Moods.Quake(course.Bar(9), 0.25f, 0.6f), course.On(course.Bar(9)));
        DrawOnGround();
        var front = sky.ComesAlong(course.LegViews, CourseBuilder.LegTurn);
        HatchSky(front);
        DrawHorizons(front);
        // The four times of a call must rise: start of the line, start of the colours, end of
        // drawing, departure. The last one is tied to the next call: this penguin goes at bar 3
        // plus one beat and the elephant starts one beat later, so the middle is clear before a
        // new line begins.
        Show(DrawPenguin(), 0.1, 1.4, course.Bar(2) + beat, course.Bar(3) + beat);
        Show(DrawElephant(), course.Bar(3) + 2 * beat, course.Bar(4) + beat, course.Bar(5), course.Bar(6) - beat);
        // The rocket leaves upwards and the duck sideways, while calls without an `away` sink by
        // 30.
        Show(DrawRocket(), course.Bar(6) - beat / 2, course.Bar(6) + beat, course.Bar(8), course.Bar(9), new(6, 60, 0), 1.5f);
        Show(DrawDuck(), course.Bar(10) - 1.5 * beat, course.Bar(10) + beat / 2, course.Bar(11) + beat, course.Bar(13) - 2 * beat, new(60, 0, 0));
        DrawWhale();
        Show(DrawOctopus(), course.Bar(16) - beat / 2, course.Bar(16) + beat, course.Bar(18), course.Bar(21) - beat, size: 1.3f);
        Show(DrawMoon(), course.Bar(21) - beat / 2, course.Bar(21) + beat, course.Bar(23), course.Bar(26) - beat);
        WindUp(front);

        // In wide windows, smaller drawings stand on both sides.
        Frame(DrawTree, 1.1, 5.5);
        Frame(DrawPlanet, 5.6, 9);
        Frame(DrawReeds, 9.3, 12.2);
        Frame(DrawFish, 15.8, 20.5);
        Frame(DrawStar, 20.8, 25.5);
        Frame(DrawNote, 25.5, 30.5);
        Frame(DrawTree, 30.7, 40);

        // Draws one motif on both sides. It takes a function and not a finished drawing, because
        // each side needs its own object and the motif uses `side` to mirror or recolour itself.
        void Frame(Func<int, CrayonDrawing> draw, double bar, double goes)
        {
            foreach (var side in new[] { -1, 1 })
            {
                // The left drawing starts on the given bar and the right one half a beat later,
                // since (1 + 1) * beat / 4 is beat / 2.
                var from = course.Bar(bar) + (side + 1) * beat / 4;
                // The outer part turns by 33 degrees about the viewpoint before the inner one
                // moves 62 ahead, so the drawing ends up about 34 to the side and still faces the
                // middle.
                var place = front.Part("Side", default, new(0, side * 33, 0)).Part("Drawing", new(0, -20.5f, 62), new(0, 0, side * 13));
                place.Transform.LocalScale = new(1.5f);
                // The drawing moves off to its own side. It stays present until 1 after its
                // departure, longer than the 0.8 given for the movement, so it does not vanish on
                // the way.
                place.Part("Goes", default).Leaves(course.Bar(goes), new(side * 50, 0, 0), 0.8f)
                    .Take(draw(side).Draw(from, from + beat, from + 2.5 * beat, paints.Outline, paints.BlankPaper).Within(from, course.Bar(goes) + 1));
            }
        }

        // `away` is nullable because a Vector3 such as (0, -30, 0) is not a constant and cannot be
        // a default value. Unlike Frame, this passes a pencil, so the large drawings are visibly
        // drawn by one.
        void Show(CrayonDrawing drawing, double from, double colours, double done, double goes, Vector3? away = null, float size = 1.6f)
        {
            Stand(front, size, goes, away ?? new(0, -30, 0))
                .Take(drawing.Draw(from, colours, done, paints.Outline, paints.BlankPaper, BigPencil()).Within(from, goes + 1));
        }
    }

    // Adds the place of a large drawing behind the path. The drawing moves away by `away` at the time `goes`.
    private static SceneObject Stand(SceneObject front, float size, double goes, Vector3 away)
    {
        // The outer part holds place and size, and the inner one, which is returned, does the
        // leaving. Callers add their drawing to the inner part, so the departure never disturbs
        // the place.
        var place = front.Part("Drawing", new(0, -21, 62));
        place.Transform.LocalScale = new(size);
        return place.Part("Goes", default).Leaves(goes, away, 0.8f);
    }

    /// <summary>
    /// Yields ten corners in steps of 36 degrees, starting at the top, with outer and inner ones in
    /// turn. With 5.2, 2.4 and the middle (0, 9), the first is (0, 14.2) and the second about
    /// (1.41, 10.94).
    /// </summary>
    private static IEnumerable<Vector2> Star(float far, float near, Vector2 middle) => Enumerable.Range(0, 10).Select(i =>
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * i / 5);
        return middle + (i % 2 == 0 ? far : near) * new Vector2(sin, cos);
    });

    // The pencil draws the key, and the key flies into the back of the penguin and winds it up.
    private void WindUp(SceneObject front)
    {
        const float size = 1.6f, small = 0.4f;
        var (line, paper) = (paints.Outline, paints.BlankPaper);
        // The key flies at bar 28, starts to wind at bar 29 plus one beat, and both leave half a
        // beat after bar 31. The flight lasts one and a half beats, so the key has arrived before
        // the winding begins.
        var (flies, winds, goes) = (course.Bar(28), course.Bar(29) + beat, course.Bar(31) + beat / 2);
        var pair = Stand(front, size, goes, new(0, -30, 0));
        // Each movement has its own nested part, so flight, quarter turn, shrinking and winding do
        // not overwrite one another. Winding is innermost and therefore squeezes the key along its
        // own x axis: narrowing to 0.15 looks like a key seen edge on as it turns. Twelve times
        // half a beat makes six beats.
        pair.Part("Flies", default).Floats(flies, 1.5f * beat, 1, new(-1.3f, 4.8f, 1)).Part("Turns", default).Ticks(flies, 1.5f * beat, 1, new(0, 0, 90), Ease.InOutSine)
            .Part("Shrinks", default).Swells(flies, 1.5f * beat, 1, new(small)).Part("Winds", default).Swells(winds, beat / 2, 12, new(0.15f, 1, 1))
            .Take(DrawGoldenKey().Draw(course.Bar(26) - beat, course.Bar(26) + beat / 2, course.Bar(27) + beat, line, paper, BigPencil()).Within(flies - 2 * beat, goes + 1));
        // The penguin goes into the same `pair` as the key, so the two leave as one. Its x of 1.8
        // and size of 1.6 fit the end of the key's flight and must change with it.
        var penguin = new CrayonDrawing();
        AddPenguin(penguin, penguin.Joint(0, 0), 1.8f, 0, 1.6f);
        pair.Take(penguin.Draw(flies + beat / 2, course.Bar(29), course.Bar(29) + 2 * beat, line, paper, BigPencil()).Within(flies - 2 * beat, goes + 1));
    }

    // The path runs along the back of a whale that is drawn on the ground.
    private void DrawWhale()
    {
        const float size = 2.4f;
        var drawing = BuildWhale(0.012f);
        var pencil = new SceneObject("Upright pencil");
        // The whale is laid flat by a turn of 90 degrees about x, and a pencil inside it would lie
        // down as well. The turn of -90 cancels that, so the pencil stands on the ground.
        pencil.Part("Upright", default, new(-90, 0, 0)).Take(BigPencil());
        var (from, to) = (course.Bar(12), course.Bar(16));
        // The whale stays straight while the path winds, so it is centred on the mean x of the
        // path over the beats from bar 12 to bar 16.
        var middle = course.Way.MeanX(course.Beats(from, to));
        drawing.Whole.Transform.LocalEulerAngles = new(90, 0, 0);
        drawing.Whole.Transform.LocalScale = new(size);
        var piece = new SceneObject("Whale");
        piece.Part("Swims away", default).Leaves(to - beat, new(-130, 0, 40), 1.6f).Take(drawing.Draw(from, course.Bar(13) - beat / 2, course.Bar(14) + beat, paints.Outline, paints.BlankPaper, pencil).Within(from, to + 1));
        // Heights count from the path here, so subtracting PathHeight brings the drawing down to
        // the ground, and 0.03 lifts it just clear of it.
        course.Put(piece, course.On(from).Straight with { Place = new(middle, 0.03f - PathHeight, CourseWay.Ahead(course.Bar(13)) - 4) });
        // Less haze, because the camera is high up here.
        course.Put(Moods.Fog(course.Bar(13), 90, 170), course.On(from));
        // Sets the fog again at bar 16, when the whale is leaving; otherwise the wide view set
        // above would last.
        course.Put(Moods.Fog(to, 55, 150, 3), course.On(to));
    }

    /// <summary>
    /// `layer` goes straight to the CrayonDrawing; the other drawings here use its default. Fins
    /// and tail come before the body, so the body covers their roots.
    /// </summary>
    private CrayonDrawing BuildWhale(float layer)
    {
        var drawing = new CrayonDrawing(layer);
        var (blue, deep, white) = (paints.Crayon("7CC8FF"), paints.Crayon("54ACF4"), paints.Crayon("FFFFFF"));
        var whole = drawing.Joint(0, 0);
        foreach (var side in new[] { -1, 1 })
        {
            // The joint is the pivot and lies at the fin's root, near the body's edge. The sway
            // has no `side` in it, so both fins turn the same way.
            var fin = drawing.Joint(side * 4, 17, whole);
            fin.Part.Sways(0, beat, -1, new(0, 0, 9));
            drawing.Blob(fin, deep, (side * 3.6f, 18.6f), (side * 7, 17), (side * 9.4f, 12.6f), (side * 7, 13), (side * 3.6f, 15.4f));
        }

        var tail = drawing.Joint(0, 5, whole);
        tail.Part.Sways(0, beat, -1, new(0, 0, 7));
        drawing.Blob(tail, deep, (0, 4.6f), (-3, 4.2f), (-7, 0.4f), (-3.4f, 0.4f), (0, 1.8f), (3.4f, 0.4f), (7, 0.4f), (3, 4.2f));
        // The first corner is far from the path, because the pencil starts there.
        drawing.Blob(whole, blue, (-5.2f, 18), (-4.6f, 24), (-2.4f, 27.4f), (0, 28.2f), (2.4f, 27.4f), (4.6f, 24), (5.2f, 18), (3.8f, 11), (1.6f, 5), (0, 3), (-1.6f, 5), (-3.8f, 11));
        foreach (var side in new[] { -1, 1 })
        {
            drawing.Oval(whole, white, side * 4.2f, 22.4f, 1.9f, 2.2f);
            drawing.Oval(whole, paints.Outline, side * 4.3f, 22.8f, 0.9f, 1.1f, hasLine: false);
        }

        return drawing;
    }

    /// <summary>
    /// Makes a new pencil for each call, since a drawing takes the pencil it gets into its own tree
    /// and several drawings need one.
    /// </summary>
    private SceneObject BigPencil()
    {
        const float length = 9;
        return Pencil.Build(beat, length, paints.Crayon("FFC21E"), paints.Crayon("FFE6BC"), paints.Outline, paints.Crayon("F0604C"));
    }

    // Adds a penguin that looks to the right, with its feet at a position. Its keyhole is on its back.
    private Limb AddPenguin(CrayonDrawing drawing, Limb parent, float x, float y, float size)
    {
        var (coat, white, orange, red) = (paints.Crayon("3A4CA8"), paints.Crayon("FFFFFF"), paints.Crayon("FF9A1E"), paints.Crayon("EC4A3C"));
        // The body's joint is at the feet, so the penguin rocks on the ground. Callers that want
        // it to ride on something pass that thing's joint as `parent`.
        var body = drawing.Joint(x, y, parent);
        body.Part.Sways(0, beat, -1, new(0, 0, 4));
        // The feet come first so that the coat hides their upper edge. In the same way the beak
        // comes before the head, which covers its base: the beak starts at 1.5 and the head
        // reaches 1.95.
        drawing.Oval(body, orange, X(-0.6f), Y(0.2f), 1.9f * size, 0.8f * size);
        drawing.Oval(body, orange, X(1), Y(0.2f), 1.9f * size, 0.8f * size);
        drawing.Blob(body, coat, At(-1.7f, 0.5f), At(-2.3f, 2.6f), At(-1.7f, 5), At(0, 6), At(1.7f, 5), At(2.2f, 2.6f), At(1.6f, 0.5f), At(0, 0.2f));
        drawing.Blob(body, white, At(0.2f, 0.7f), At(-0.5f, 2.4f), At(0.1f, 4.5f), At(1.4f, 4.6f), At(1.9f, 2.6f), At(1.3f, 0.7f));
        var head = drawing.Joint(X(0), Y(5.2f), body);
        head.Part.Sways(0, beat * 2, -1, new(0, 0, 7));
        drawing.Plate(head, orange, At(1.5f, 6.9f), At(3.5f, 6.3f), At(1.5f, 5.9f));
        drawing.Oval(head, coat, X(0.1f), Y(6.6f), 3.7f * size, 3.2f * size);
        drawing.Oval(head, white, X(0.85f), Y(6.5f), 1.9f * size, 2 * size);
        drawing.Oval(head, paints.Outline, X(1.1f), Y(6.8f), 0.45f * size, 0.65f * size, hasLine: false);
        drawing.Arm(body, red, At3(-1.8f, 4.9f, 0.9f), At3(0, 4.6f, 1), At3(1.8f, 5, 0.9f));
        var wing = drawing.Joint(X(-0.4f), Y(4.1f), body);
        wing.Part.Sways(0, beat / 2, -1, new(0, 0, 16));
        drawing.Blob(wing, coat, At(-0.8f, 4.2f), At(-1.5f, 2.6f), At(-1.4f, 1.4f), At(-0.5f, 2.2f), At(0, 3.8f));
        return body;

        // The local functions turn measures of the penguin into coordinates of the drawing. On the
        // elephant, with x = 2.6, y = 7.6 and size 0.75, the head at (0.1, 6.6) lands on (2.675,
        // 12.55). At3 scales the width too, so the scarf keeps its proportions.
        float X(float right) => x + right * size;
        float Y(float up) => y + up * size;
        (float, float) At(float right, float up) => (X(right), Y(up));
        (float, float, float) At3(float right, float up, float width) => (X(right), Y(up), width * size);
    }

    // The penguin needs a key, which is only a thought.
    private CrayonDrawing DrawPenguin()
    {
        var drawing = new CrayonDrawing();
        var whole = drawing.Joint(0, 0);
        var body = AddPenguin(drawing, whole, 0, 0, 1.7f);
        // The plate and the two dark ovals form the keyhole. They are added to the returned body
        // so that they rock with it, but their numbers are final coordinates for size 1.7 and do
        // not follow a change of that size.
        drawing.Oval(body, paints.Crayon("FFC21E"), -2.4f, 4.6f, 1.7f, 2.1f);
        drawing.Oval(body, paints.Outline, -2.4f, 4.9f, 0.7f, 0.7f, hasLine: false);
        drawing.Oval(body, paints.Outline, -2.4f, 4.3f, 0.35f, 0.9f, hasLine: false);
        return drawing;
    }

    private CrayonDrawing DrawElephant()
    {
        var drawing = new CrayonDrawing();
        var (skin, dark, pink) = (paints.Crayon("FF8FA8"), paints.Crayon("E86C8C"), paints.Crayon("FFC21E"));
        var whole = drawing.Joint(0, 0);
        whole.Part.Sways(0, beat, -1, new(0, 0, 2.5f));
        // The penguin is added before the elephant's back, which then hides its feet, so it seems
        // to sit behind the ridge. Being under `whole`, it sways with its mount.
        AddPenguin(drawing, whole, 2.6f, 7.6f, 0.75f);
        // The darker far legs and the tail come before the body and the near legs after it, which
        // gives the flat drawing depth.
        drawing.Blob(whole, dark, (-1.6f, 0), (-1.8f, 3), (0.6f, 3), (0.4f, 0));
        drawing.Blob(whole, dark, (3, 0), (2.8f, 3), (5.2f, 3), (5, 0));
        drawing.Arm(whole, dark, (5.8f, 6, 0.5f), (6.9f, 5, 0.4f), (6.8f, 3.4f, 0.5f));
        drawing.Blob(whole, skin, (-2.6f, 3), (-2.8f, 6.4f), (0.4f, 8.2f), (4.4f, 7.8f), (6.4f, 5.2f), (5.8f, 2.6f), (1.6f, 2));
        drawing.Blob(whole, skin, (-3, 0), (-3, 3.2f), (-0.6f, 3.2f), (-0.8f, 0));
        drawing.Blob(whole, skin, (4, 0), (3.8f, 3.4f), (6.2f, 3.6f), (6.2f, 0));
        var head = drawing.Joint(-2.4f, 6, whole);
        head.Part.Sways(0, beat * 2, -1, new(0, 0, 5));
        // The trunk hangs on the head and adds its own swing to the nod. It is drawn before the
        // head, whose oval covers the thick end.
        var trunk = drawing.Joint(-5.2f, 5.6f, head);
        trunk.Part.Sways(0, beat, -1, new(0, 0, 12));
        drawing.Arm(trunk, skin, (-4.6f, 5.6f, 2.2f), (-6.6f, 4, 1.7f), (-8, 5, 1.4f), (-8, 7.6f, 1.2f), (-6.8f, 9, 1));
        drawing.Oval(head, skin, -3.6f, 6.8f, 5, 5);
        drawing.Oval(head, paints.Outline, -4.9f, 7.4f, 0.6f, 0.9f, hasLine: false);
        var ear = drawing.Joint(-2.8f, 7.6f, head);
        ear.Part.Sways(0, beat / 2, -1, new(0, 0, 9));
        drawing.Blob(ear, pink, (-2.9f, 8.6f), (-3.4f, 6), (-2, 3.8f), (0.4f, 4.6f), (0.9f, 7.4f), (-0.6f, 9.2f));
        return drawing;
    }

    private CrayonDrawing DrawRocket()
    {
        var drawing = new CrayonDrawing();
        var (red, white, blue, fire) = (paints.Crayon("E8402E"), paints.Crayon("FFFFFF"), paints.Crayon("2E9CC8"), paints.Crayon("FFC21E"));
        var whole = drawing.Joint(0, 0);
        whole.Part.Sways(0, beat / 2, -1, new(0, 0, 1.5f));
        // The joint lies on the flame's upper edge, so the flame grows downwards only. It swells
        // for one beat and is largest at bar 9, when the rocket leaves: its tip, 3.8 below the
        // joint, is then about 9.1 below.
        var flame = drawing.Joint(0, 2.4f, whole);
        flame.Part.Swells(course.Bar(9) - beat, beat, 1, new(1.3f, 2.4f, 1));
        drawing.Blob(flame, fire, (-1.6f, 2.4f), (-1.3f, 0.6f), (0, -1.4f), (1.3f, 0.6f), (1.6f, 2.4f));
        drawing.Blob(whole, red, (-2.4f, 6), (-5.6f, 3.6f), (-5.8f, 0.6f), (-2.6f, 2.4f));
        drawing.Blob(whole, red, (2.4f, 6), (5.6f, 3.6f), (5.8f, 0.6f), (2.6f, 2.4f));
        drawing.Blob(whole, white, (-2.3f, 2), (-3.8f, 6.5f), (-2.9f, 11), (0, 14.6f), (2.9f, 11), (3.8f, 6.5f), (2.3f, 2));
        drawing.Blob(whole, red, (-2.6f, 11.6f), (0, 15), (2.6f, 11.6f), (0, 11.2f));
        drawing.Oval(whole, blue, 0, 7.4f, 5.8f, 5.8f);
        drawing.Oval(whole, paints.Crayon("3A4CA8"), 0, 7.2f, 4.3f, 4.3f);
        // The penguin looks out of the window.
        foreach (var side in new[] { -1, 1 })
        {
            // This penguin is only a face seen from the front, so it is made of plain shapes and
            // does not use AddPenguin.
            drawing.Oval(whole, white, side * 0.75f, 7.4f, 1.7f, 2.3f, hasLine: false);
            drawing.Oval(whole, paints.Outline, side * 0.65f, 7.7f, 0.55f, 0.8f, hasLine: false);
        }

        drawing.Plate(whole, paints.Crayon("FF9A1E"), (-0.8f, 7), (0.8f, 7), (0, 5.8f));
        drawing.Plate(whole, blue, (-2.9f, 3.6f), (2.9f, 3.6f), (2.6f, 2.6f), (-2.6f, 2.6f));
        return drawing;
    }

    private CrayonDrawing DrawDuck()
    {
        var drawing = new CrayonDrawing();
        var (yellow, orange, deep) = (paints.Crayon("FFCB1E"), paints.Crayon("F0602C"), paints.Crayon("FFAE1E"));
        var whole = drawing.Joint(0, 0);
        whole.Part.Sways(0, beat, -1, new(0, 0, 5));
        // The penguin comes before the duck's body, whose back then covers its feet.
        AddPenguin(drawing, whole, 2.4f, 6.2f, 0.8f);
        drawing.Blob(whole, yellow, (-5, 3), (-4.2f, 5.4f), (-1, 5.4f), (3, 6.4f), (7.4f, 7.6f), (7, 3.4f), (4, 0.4f), (-2, 0.2f));
        drawing.Blob(whole, orange, (-6, 10), (-8.4f, 9.8f), (-9, 8.8f), (-7.4f, 8.2f), (-5.4f, 8.2f));
        drawing.Oval(whole, yellow, -3.6f, 8.8f, 5.6f, 5.6f);
        drawing.Oval(whole, paints.Outline, -4.9f, 9.8f, 0.7f, 1, hasLine: false);
        var wing = drawing.Joint(-1, 4, whole);
        wing.Part.Sways(0, beat / 2, -1, new(0, 0, 9));
        drawing.Blob(wing, deep, (-1.4f, 4.4f), (-0.4f, 2), (3, 1.6f), (5.4f, 3.8f), (2, 4.8f));
        return drawing;
    }

    private CrayonDrawing DrawOctopus()
    {
        var drawing = new CrayonDrawing();
        var (red, light) = (paints.Crayon("F04E3C"), paints.Crayon("FF8A5C"));
        var whole = drawing.Joint(0, 0);
        // The arms throw the penguin to and fro.
        const int throws = 3;
        var start = course.Bar(18) + beat;
        // Sideways and upward movement need different easing and lengths, so each has its own
        // joint and the penguin hangs on the inner one. Steady travel over 12 combined with an
        // eased hop gives an arc. Three throws of two beats and six hops of one beat both take six
        // beats; both must use `throws` to stay in step.
        var flight = drawing.Joint(-6, 10, whole);
        flight.Part.Floats(start, 2 * beat, throws, new(12, 0, 0), Ease.Linear);
        var height = drawing.Joint(-6, 10, flight);
        height.Part.Floats(start, beat, 2 * throws, new(0, 2.4f, 0), Ease.OutQuad);
        AddPenguin(drawing, height, -6, 9.8f, 0.62f);
        // i / 2 is a whole division and numbers the pairs 0, 1 and 2, so their swings are 6, 8 and
        // 10 degrees. The first pair reaches up to the penguin's height, the others lie lower.
        foreach (var (i, side) in new[] { -1, 1, -1, 1, -1, 1 }.Index())
        {
            var arm = drawing.Joint(side * 1.6f, 4, whole);
            arm.Part.Sways(i * 0.1, beat, -1, new(0, 0, side * (6 + 2 * (i / 2))));
            if (i < 2) drawing.Arm(arm, light, (side * 1.8f, 4.6f, 1.9f), (side * 5, 5, 1.6f), (side * 7, 7.4f, 1.2f), (side * 6.2f, 9.8f, 0.9f), (side * 5, 9.4f, 0.5f));
            else if (i < 4) drawing.Arm(arm, red, (side * 1.8f, 3.6f, 1.9f), (side * 4.6f, 2.6f, 1.6f), (side * 7.4f, 3.2f, 1.2f), (side * 8.4f, 5.2f, 0.7f));
            else drawing.Arm(arm, light, (side * 1.1f, 3.2f, 1.9f), (side * 2.2f, 1, 1.6f), (side * 4.6f, 0, 1.2f), (side * 6.2f, 1, 0.6f));
        }

        drawing.Blob(whole, red, (-2.6f, 2.8f), (-3.2f, 5.2f), (-3.8f, 8), (-2.4f, 10.6f), (0, 11.4f), (2.4f, 10.6f), (3.8f, 8), (3.2f, 5.2f), (2.6f, 2.8f), (0, 2.2f));
        foreach (var side in new[] { -1, 1 })
        {
            drawing.Oval(whole, paints.Crayon("FFFFFF"), side * 1.4f, 6.4f, 1.9f, 2.3f);
            // The shift of 0.3 is not multiplied by `side`, so both pupils look the same way and
            // the eyes do not squint.
            drawing.Oval(whole, paints.Outline, side * 1.4f + 0.3f, 6.2f, 0.8f, 1.1f, hasLine: false);
        }

        return drawing;
    }

    /// <summary>
    /// With `isTipping` false the moon only sways and the penguin stays on its seat.
    /// </summary>
    private CrayonDrawing DrawMoon(bool isTipping = true)
    {
        var drawing = new CrayonDrawing();
        // The moon tips over when all players stop, and the penguin slides off.
        var falls = course.Bar(25);
        var tips = drawing.Joint(0, 7);
        if (isTipping) tips.Part.Ticks(falls, 0.6f, 1, new(0, 0, -38));
        // The sway pivots at y = 14, above the moon, which swings as if it hung there. It sits
        // inside the joint that tips about y = 7, so the swaying goes on after the tip.
        var whole = drawing.Joint(0, 14, tips);
        whole.Part.Sways(0, beat * 2, -1, new(0, 0, 7));
        drawing.Blob(whole, paints.Crayon("FFD23E"), (-5.6f, 13), (-7.4f, 8), (-5.4f, 3), (0, 0.6f), (5.4f, 2.6f), (7.6f, 7.6f), (4.4f, 4.9f), (0.4f, 4.4f), (-3.2f, 6.4f), (-4.8f, 9.6f));
        drawing.Oval(whole, paints.Outline, -5, 5.2f, 0.9f, 0.4f, 40, hasLine: false);
        var seat = drawing.Joint(0.8f, 4.3f, whole);
        // The penguin slides off 0.3 after the tip begins, halfway through its 0.6, so the slope
        // is visible before it falls.
        if (isTipping) seat.Part.Leaves(falls + 0.3, new(26, -22, 0), 1.1f);
        AddPenguin(drawing, seat, 0.8f, 4.3f, 1.05f);
        return drawing;
    }

    private CrayonDrawing DrawGoldenKey()
    {
        var drawing = new CrayonDrawing();
        var (gold, deep) = (paints.Crayon("FFC21E"), paints.Crayon("FF9A1E"));
        var whole = drawing.Joint(0, 7);
        whole.Part.Sways(0, beat, -1, new(0, 0, 5));
        drawing.Plate(whole, gold, (-1, 7), (1, 7), (1, 0), (-1, 0));
        drawing.Plate(whole, deep, (1, 3), (3.4f, 3), (3.4f, 0.4f), (1, 0.4f));
        foreach (var side in new[] { -1, 1 })
        {
            drawing.Oval(whole, gold, side * 3.6f, 10, 6.8f, 7);
            // The opening in the bow is a dark oval painted over the gold, not a real hole, so it
            // does not show what is behind the key.
            drawing.Oval(whole, paints.Crayon("1E2A66"), side * 3.7f, 10, 3, 3.2f);
        }

        drawing.Plate(whole, deep, (-1.8f, 7.6f), (1.8f, 7.6f), (1.8f, 6), (-1.8f, 6));
        return drawing;
    }

    private CrayonDrawing DrawTree(int side)
    {
        var drawing = new CrayonDrawing();
        var tree = drawing.Joint(0, 0);
        tree.Part.Sways(0, beat * 2, -1, new(0, 0, 3));
        // `side` only moves the trunk's middle point, so the two trees bend opposite ways under
        // the same crown.
        drawing.Arm(tree, paints.Crayon("C8783C"), (0, 0, 2.4f), (side * 0.5f, 3, 1.6f), (0, 6, 1.4f));
        drawing.Blob(tree, paints.Crayon("3CC48C"), (-2, 4.6f), (-4.6f, 5.6f), (-4.2f, 8.6f), (-2, 11.4f), (1.6f, 11.8f), (4.2f, 9.4f), (4.6f, 6), (2, 4.8f));
        return drawing;
    }

    private CrayonDrawing DrawFlower(int side)
    {
        const int petals = 6;
        var drawing = new CrayonDrawing();
        var flower = drawing.Joint(0, 7.5f);
        flower.Part.Sways(0, beat, -1, new(0, 0, side * 10));
        // The petals are 60 degrees apart, and each oval is turned by its own angle so that its
        // long axis points outwards. Their inner ends lie 3.6 - 2.3 = 1.3 from the middle and are
        // covered by the centre, whose radius is 2.
        for (var i = 0; i < petals; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / petals);
            drawing.Oval(flower, paints.Crayon("FF8FA8"), 3.6f * cos, 7.5f + 3.6f * sin, 4.6f, 3.6f, 360f * i / petals);
        }

        drawing.Oval(flower, paints.Crayon("FFC21E"), 0, 7.5f, 4, 4);
        return drawing;
    }

    private CrayonDrawing DrawPlanet(int side)
    {
        var drawing = new CrayonDrawing();
        var planet = drawing.Joint(0, 8);
        planet.Part.Sways(0, beat * 2, -1, new(0, 0, side * 8));
        drawing.Oval(planet, paints.Crayon("FFC21E"), 0, 8, 12.5f, 3.4f, side * 16);
        // The ring is a full oval drawn first. The planet's shape covers its far part and ends
        // near the middle, so the near part stays visible in front.
        drawing.Blob(planet, side < 0 ? paints.Crayon("2E9CC8") : paints.Crayon("3CB48C"), (-3.7f, 7.2f), (-3.2f, 10.4f), (0, 12), (3.2f, 10.4f), (3.7f, 8.6f), (0, 7.4f));
        return drawing;
    }

    private CrayonDrawing DrawReeds(int side)
    {
        var drawing = new CrayonDrawing();
        foreach (var (i, height) in new[] { 9f, 12, 7.5f }.Index())
        {
            // Centres the three reeds at -2.6, 0 and 2.6. Each sways about its own foot and starts
            // half a beat after its neighbour.
            var x = 2.6f * (i - 1);
            var reed = drawing.Joint(x, 0);
            reed.Part.Sways(i * beat / 2, beat, -1, new(0, 0, 5));
            drawing.Arm(reed, paints.Crayon("2E9C6C"), (x, 0, 0.8f), (x + side * 0.3f, height / 2, 0.7f), (x, height - 2, 0.6f));
            drawing.Oval(reed, paints.Crayon("B4602E"), x, height - 1, 1.6f, 4);
        }

        return drawing;
    }

    private CrayonDrawing DrawFish(int side)
    {
        var drawing = new CrayonDrawing();
        var fish = drawing.Joint(0, 6);
        fish.Part.Floats(0, beat, -1, new(0, 1.6f, 0));
        drawing.Plate(fish, paints.Crayon("FF9A1E"), (side * 3, 6), (side * 6.6f, 9), (side * 6.6f, 3));
        // The head is at -side * 5, so the fish on either side looks towards the middle of the
        // view.
        drawing.Blob(fish, paints.Crayon("FFC21E"), (-side * 5, 6), (-side * 2, 9), (side * 2.4f, 8), (side * 4.4f, 6), (side * 2.4f, 4), (-side * 2, 3));
        drawing.Oval(fish, paints.Outline, -side * 2.8f, 6.8f, 0.8f, 1, hasLine: false);
        return drawing;
    }

    private CrayonDrawing DrawStar(int side)
    {
        var drawing = new CrayonDrawing();
        var star = drawing.Joint(0, 9);
        star.Part.Sways(0, beat, -1, new(0, 0, side * 10));
        // The joint is at (0, 9), the same point as the star's middle, so the star turns in place.
        // The Select turns the vectors into the pairs that Plate takes.
        drawing.Plate(star, paints.Crayon("FFD23E"), [.. Star(5.2f, 2.4f, new(0, 9)).Select(static tip => (tip.X, tip.Y))]);
        return drawing;
    }

    private CrayonDrawing DrawNote(int side)
    {
        var drawing = new CrayonDrawing();
        var note = drawing.Joint(0, 0);
        note.Part.Sways(0, beat, -1, new(0, 0, side * 8));
        var paint = side < 0 ? paints.Crayon("FF6C8C") : paints.Crayon("3CC8C0");
        drawing.Plate(note, paint, (-2, 2), (-1, 2), (-1, 8.6f), (4, 9.8f), (4, 3.2f), (5, 3.2f), (5, 12.4f), (-2, 10.8f));
        drawing.Oval(note, paint, -2.8f, 2, 3.8f, 2.8f, 20);
        drawing.Oval(note, paint, 3.2f, 3.2f, 3.8f, 2.8f, 20);
        return drawing;
    }

    // The penguin dances on a music box, with its key in its back.
    private CrayonDrawing DrawMusicBox()
    {
        var drawing = new CrayonDrawing();
        var (red, cream, gold) = (paints.Crayon("F0503C"), paints.Crayon("FFE6A8"), paints.Crayon("FFC21E"));
        var box = drawing.Joint(0, 0);
        drawing.Blob(box, red, (-6.6f, 2), (-6.8f, 7), (-5.6f, 11), (0, 12.8f), (5.6f, 11), (6.8f, 7), (6.6f, 2));
        drawing.Blob(box, cream, (-5.4f, 2), (-5.6f, 6.8f), (-4.6f, 10), (0, 11.6f), (4.6f, 10), (5.6f, 6.8f), (5.4f, 2));
        drawing.Oval(box, gold, 0.4f, 3.2f, 7, 1.6f);
        var dancer = drawing.Joint(0.6f, 3.2f, box);
        // The cast keeps whole beats only and the factor 2 turns them into half beats, so the
        // dance ends no later than the song. With 17.8 beats left it makes 34 hops. The key below
        // uses the same count and length to stay in step.
        dancer.Part.Floats(course.Bar(31), beat / 2, 2 * (int)((course.Song.End - course.Bar(31)) / beat), new(0, 0.7f, 0));
        var key = drawing.Joint(-1.2f, 5.7f, dancer);
        key.Part.Swells(course.Bar(31), beat / 2, 2 * (int)((course.Song.End - course.Bar(31)) / beat), new(1, 0.15f, 1));
        // The key comes before the penguin, whose coat hides the end of the shaft, so it seems to
        // be stuck in the back.
        drawing.Plate(key, gold, (-2.6f, 6), (-0.6f, 6), (-0.6f, 5.4f), (-2.6f, 5.4f));
        foreach (var side in new[] { -1, 1 })
        {
            drawing.Oval(key, gold, -3.2f, 5.7f + side * 1.1f, 2, 2.1f);
            drawing.Oval(key, cream, -3.2f, 5.7f + side * 1.1f, 0.7f, 0.8f);
        }

        AddPenguin(drawing, dancer, 0.6f, 3.2f, 0.95f);
        // The base comes last and reaches up to y = 3, with its gold edge up to 3.2, so it closes
        // the front of the box below the dancer.
        drawing.Plate(box, red, (-7, 3), (7, 3), (7, 0), (-7, 0));
        drawing.Plate(box, gold, (-7.2f, 3.2f), (7.2f, 3.2f), (7.2f, 2.5f), (-7.2f, 2.5f));
        return drawing;
    }
}
