using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Outlines;

namespace Segno.Tools;

// The parts of the cat, and the kitten on them.
internal sealed partial class CrystalCourse
{
    // The size of the hairs on the cheeks.
    private const float CheekHair = 1.4f;

    // The layer of the kitten, which covers everything else.
    private const int KittenLayer = 10;

    // The places of the eyes on the head, and the tip of the right ear.
    private static readonly Vector3 MoonPlace = new(-2.5f, 0.4f, 0), SunPlace = new(2.5f, 0.4f, 0), EarTip = new(4.9f, 5.6f, 0);

    // The outline of the head.
    private static readonly Vector3[] Head = Twofold([.. Curve(new(0, -4.7f, 0), new(2.6f, -4.3f, 0), new(4.6f, -2.7f, 0), new(5.2f, -0.4f, 0),
        new(5, 2, 0), EarTip), .. Curve(EarTip, new(3.4f, 4.2f, 0), new(2, 3.3f, 0), new(0, 3, 0))]);

    // Adds a paw with its claws.
    private void AddPaw(SceneObject place)
    {
        var paw = place.Part("Paw", default).Answers(Taps(4), static pat => (pat.move, pat.release) = (new(0, -0.9f, 0), 0.4f));
        paw.Draw(4, paints.Fur, Ink.Shape(Twofold([.. Curve(new(4.9f, 1, 0), new(4.7f, 3, 0), new(3.9f, 5.4f, 0), new(3.6f, 8, 0)), new(3.7f, 20, 0)])));
        foreach (var (x, y, turn) in new[] { (-3.7f, 0.9f, -8f), (-1.3f, -0.4f, -3f), (1.3f, -0.4f, 3f), (3.7f, 0.9f, 8f) })
        {
            var toe = paw.Part("Toe", new(x, y, 0), new(0, 0, turn));
            toe.Draw(4, paints.Fur, Oval(0, -0.8f, 2.64f, 4.8f));
            toe.Draw(3, paints.Moon, Ink.Shape([.. Curve(new(-0.8f, -2, 0), new(-0.6f, -3.6f, 0), new(0.6f, -5.4f, 0)),
                .. Curve(new(0.6f, -5.4f, 0), new(0.7f, -3.8f, 0), new(0.8f, -2, 0))]));
        }

        paw.Draw(4, paints.Fur, Oval(0, 0.6f, 9.7f, 4.4f));
        foreach (var x in new[] { -2.5f, 0, 2.5f })
            paw.Draw(5, paints.Coat, Ink.Stroke(Curve(new(x, -2, 0.02f), new(0.96f * x, -0.8f, 0.26f), new(0.86f * x, 1, 0.02f))));
    }

    // Adds the bell of the cat, which rings at the time `rings`.
    private void AddBell(SceneObject cat, double rings)
    {
        var bell = cat.Part("Bell", new(-0.25f, -1.1f, 0))
            .Answers(PlayedNote.At([rings]), static ring => (ring.turn, ring.release) = (new(0, 0, 30), 1.2f));
        bell.Draw(6, paints.Sun, Oval(0, -0.9f, 1.7f, 1.7f));
        bell.Draw(7, paints.Fur, Ink.Stroke(new(0, -1.7f, 0.2f), new(0, -1, 0.2f)));
        bell.Draw(7, paints.Fur, Oval(0, -0.95f, 0.44f, 0.44f));
    }

    // Adds a face that opens the eye of the sun at the time `opens`, and then closes the eye of the moon.
    private void OpenTheEye(SceneObject face, double opens)
    {
        AddFace(face, 7);
        var shuts = opens + 2 * course.Beat;
        AddMoonEye(face.Shown(0, shuts), 7, MoonPlace, 3.4f, 0);
        AddClosedEye(face.Shown(shuts), 7, MoonPlace, 3.2f);
        AddClosedEye(face.Shown(0, opens), 7, SunPlace, 3.2f);
        var sun = face.Part("Sun", SunPlace).Grows(opens, 0.16f);
        for (var i = 0; i < 12; i++) sun.DrawAt(7, paints.Sun, "-0.36,1.5 0.36,1.5 0,2.5", default, 1, 30 * i);
        sun.Draw(8, paints.Sun, Oval(0, 0, 3.4f, 3.4f));
        sun.Draw(9, paints.Fur, Lens(1.1f, 3.1f));
    }

    // Adds the constellation on the back of the cat's head.
    private void AddDipper(SceneObject head, int layer)
    {
        Vector3[] stars = [new(-3.6f, 1.6f, 0.07f), new(-2.1f, 1.9f, 0.07f), new(-0.8f, 1, 0.07f), new(0.6f, 0.2f, 0.07f), new(0.9f, -1.7f, 0.07f),
            new(3.3f, -1.9f, 0.07f), new(3.5f, 0.3f, 0.07f)];
        for (var i = 0; i < stars.Length; i++)
        {
            var next = i < stars.Length - 1 ? stars[i + 1] : stars[3];
            head.Draw(layer, paints.Moon, Ink.Stroke(stars[i], next));
            AddStars(head, layer, (stars[i].X, stars[i].Y, 0.55f));
        }
    }

    // Adds the head of the cat, which is 10 units wide. Its ears have a light edge, which is visible before the body.
    private void AddHead(SceneObject head, int layer)
    {
        head.Draw(layer, paints.Fur, Ink.Shape(Head));
        AddCheeks(head, layer);
        head.Draw(layer + 1, paints.Shade, Ink.Stroke([.. Head.Where(static corner => corner.Y > 0.4f)
            .Select(static corner => corner with { Z = Math.Min(0.08f * (corner.Y - 0.3f), 0.2f) })]));
        AddFace(head, layer + 2);
        AddMoonEye(head, layer + 2, MoonPlace, 3.4f, 0);
        AddClosedEye(head, layer + 2, SunPlace, 3.2f);
    }

    // Adds the fur of the cheeks, which grows to the sides and down.
    private void AddCheeks(SceneObject head, int layer)
    {
        foreach (var side in Pages.Sides) head.AddTufts(layer, paints.Fur, Cheek(side), CheekHair * side, 0);
    }

    // Returns the edge of a cheek, from the side of the head to the chin.
    private static Vector3[] Cheek(int side) => Curve(new(5.1f * side, -0.6f, 0), new(4.6f * side, -2.6f, 0), new(2.8f * side, -4.2f, 0));

    // Adds all of the face but the eyes.
    private void AddFace(SceneObject head, int layer)
    {
        AddNose(head, layer);
        foreach (var side in Pages.Sides)
        {
            head.Draw(layer, paints.Pink, Ink.Shape([new Vector3(4.4f * side, 4.5f, 0), new(4.4f * side, 2.6f, 0), new(3 * side, 3.1f, 0)]));
            head.Draw(layer, paints.Moon, Ink.Stroke(Curve(new(0, -2.2f, 0.16f), new(0.5f * side, -3, 0.2f), new(1.4f * side, -3, 0.18f),
                new(2 * side, -2.4f, 0.04f))));
        }

        head.AddMarks(layer, paints.Coat, (0, 1.9f, 0));
    }

    private void AddNose(SceneObject head, int layer) =>
        head.Draw(layer, paints.Pink, Blob(1, (-0.9f, -1.2f), (0, -1.05f), (0.9f, -1.2f), (0, -2.2f)));

    // Adds a moon that gets a pupil at the time `wakes`.
    private void AddMoonEye(SceneObject part, int layer, Vector3 place, float size, double wakes)
    {
        var eye = part.Part("Moon", place);
        eye.Draw(layer, paints.Moon, Oval(0, 0, size, size));
        Watch(eye.Shown(wakes), 0.12f * size).Draw(layer + 1, paints.Fur, Lens(0.34f * size, 0.92f * size));
    }

    // Adds a head that rises behind the hills, and opens its eyes at the time `wakes`.
    private void AddSleeper(SceneObject page, int layer, Vector3 place, float size, double rises, double wakes)
    {
        var head = page.Shown(rises).Part("Sleeper", place).Rises(rises, new(0, -3, 0), 0.2f, Ease.OutCubic).Sized(size);
        var eyes = page.Shown(wakes).Part("Eyes", place).Sized(size);
        head.Draw(layer, paints.Shade, Ink.Shape(Head));
        AddNose(head, layer + 1);
        foreach (var side in Pages.Sides)
        {
            head.AddTufts(layer, paints.Shade, Cheek(side), CheekHair * side, 0);
            AddClosedEye(head.Shown(0, wakes), layer + 1, SunPlace with { X = SunPlace.X * side }, 3, paints.Fur);
            eyes.Draw(layer + 1, paints.Fur, Oval(SunPlace.X * side, SunPlace.Y, 1.3f, 2.2f));
        }
    }

    private void AddClosedEye(SceneObject part, int layer, Vector3 place, float width, Material? paint = null) =>
        part.Part("Closed", place).Draw(layer, paint ?? paints.Moon, Ink.Stroke(Curve(new(-0.5f * width, 0.12f * width, 0.02f),
            new(-0.26f * width, -0.1f * width, 0.09f * width), new(0, -0.17f * width, 0.11f * width), new(0.26f * width, -0.1f * width, 0.09f * width),
            new(0.5f * width, 0.12f * width, 0.02f))));

    // Adds the kitten in one of its poses. It hops at the taps of the phrase.
    private SceneObject AddKitten(SceneObject part, int phrase, Vector2 place, float size, Action<SceneObject> draw)
    {
        var kitten = part.Part("Kitten", new(place, 0)).Answers(Taps(phrase), hop => (hop.move, hop.release) = (new(0, 0.7f * MathF.Abs(size), 0), 0.4f));
        draw(kitten.Sized(size));
        return kitten;
    }

    private void Sits(SceneObject kitten) => kitten.DrawSittingKitten(KittenLayer, paints.Sun, paints.Fur);

    private void LooksAway(SceneObject kitten) => kitten.DrawSittingKitten(KittenLayer, paints.Sun, eyes: null);

    private void Walks(SceneObject kitten) => kitten.DrawWalkingKitten(KittenLayer, paints.Sun, paints.Fur);

    private void Leaps(SceneObject kitten) => Walks(kitten.Part("Leaps", default, new(0, 0, 35)));

    // Adds the white tip of a tail.
    private void AddTip(SceneObject tail, int layer, Vector3[] spine)
    {
        tail.Draw(layer, paints.Moon, Ink.Stroke([.. spine.Skip(spine.Length * 5 / 6).Select(static place => place with { Z = place.Z + 0.04f })]));
        tail.Draw(layer, paints.Moon, Oval(spine[^1].X, spine[^1].Y, spine[^1].Z, spine[^1].Z));
    }

    // Returns a part that moves by the distance `by` to the side to which the line turns.
    private SceneObject Watch(SceneObject eye, float by)
    {
        foreach (var side in Pages.Sides)
            eye = eye.Part("Look", default).Answers(Turns(side), look => (look.move, look.release) = (new(by * side, 0, 0), 1.4f));
        return eye;
    }

    // Returns the taps at which the line turns to the left (-1) or to the right (1).
    private IEnumerable<PlayedNote> Turns(int side) => PlayedNote.At(course.Song.Taps.Where(tap => course.Way.Heading(course.Way.LegAt(tap)).X * side > 0));

    // Returns the taps of a phrase.
    private IEnumerable<PlayedNote> Taps(int phrase) => PlayedNote.At(course.Song.Taps.Where(tap => course.PhraseAt(tap) == phrase));

    private static Vector3 Mirrored(Vector3 corner, int side) => corner with { X = corner.X * side };

    // Returns a part of an oval, between two angles in degrees.
    private static Vector3[] Arc(Vector2 middle, Vector2 radius, float from, float to) =>
        [.. Enumerable.Range(0, 61).Select(i => Around(float.Lerp(from, to, i / 60f), 1))
            .Select(place => new Vector3(middle + radius * new Vector2(place.X, place.Y), 0))];
}
