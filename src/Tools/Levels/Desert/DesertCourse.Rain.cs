using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day. The king gives his only tear to the oasis, and gets all of its water.
internal sealed partial class DesertCourse
{
    // The beard around the trunk of the palm, from below.
    private static readonly string[] coils =
        ["-3.6,-1.6,0.6 -1.4,-1.9,1.4 1.4,-1.5,1.4 3.7,-0.9,1.3", "2.2,0.3,1.1 3.6,0.9,1.1", "2.15,1.9,0.8 3.5,2.4,0.8", "2.1,3.2,0.5 3.3,3.6,0.4"];

    // The king gives up and weeps. The oasis comes back, and stands under his tear.
    private void Weep(SceneObject page)
    {
        var returns = course.Bar(38);
        AddSand(page, -1);
        AddCoat(page);
        var near = page.Shown(0, returns);
        Place(near, -2.5f, -0.8f, 12).Take(king.Profile(0.95f, Mood.Sad));
        AddDrop(Place(near, 2.2f, 0.1f, 24).Rises(course.Bar(36), new(-2.4f, 2, 0), Quick), 1.6f);
        var far = page.Shown(returns);
        Place(far, -3.3f, 1.4f, 12, -8).Take(king.Profile(0.62f, Mood.Sad));
        AddDrop(Place(far, 0.9f, 1, 24), 1.5f);
        Place(far, 2.7f, -2.6f, 16).Sized(-1).Take(palm.Oasis(0.22f));
    }

    // The oasis drinks the tear. It grows at once, and the king looks up to it.
    private void DrinkTheTear(SceneObject page)
    {
        var grows = course.Bar(42);
        AddSand(page, -1.8f);
        Place(page, -3, -3, 18).Take(king.Walking(0.36f, course.Beat));
        beard.Lock(page, 16, 4, "-3.2,3.6,0.8 -4.8,0.8,2.2 -6.8,-1.4,2.6 -10,-0.8,3 -14,-1.8,3.2 -21,-0.8,3.4");
        Place(page.Shown(0, grows), 2.8f, -2.6f, 16).Floats(0, course.Beat, -1, new(0, 1, 0)).Take(palm.Oasis(0.2f));
        Place(page.Shown(grows), 2, -3, 10).Pops(grows, Quick).Take(palm.Oasis(0.42f));
    }

    // The palm bends down to the king. He lays his head and his beard around it.
    private void EmbraceThePalm(SceneObject page)
    {
        var hugs = course.Bar(47);
        AddSand(page, -1.8f);
        AddCoat(page);
        page.Draw(3, paints.Lake, Outlines.Oval(4, -2.2f, 8, 1.5f));
        var bends = page.Shown(0, hugs);
        bends.Draw(8, paints.Leaf, Stroke("4.2,-2.4,1.2 4.4,2,0.9 3.2,5.6,0.8 0.6,7.4,0.7"));
        Place(bends, 0.6f, 7.4f, 9, 50).Take(palm.Crown(1));
        Place(bends, -3, -0.8f, 12).Take(king.Profile(0.66f, Mood.Sad));
        var hug = page.Shown(hugs);
        hug.Draw(8, paints.Leaf, Stroke("3,-2.4,1.6 2.9,1,1.3 2.6,4,1.1 2,7,1"));
        Place(hug, 2, 7, 9).Take(palm.Crown(1.5f));
        Place(hug, -1.8f, -0.4f, 12, -6).Take(king.Profile(0.66f, Mood.Happy));
        foreach (var coil in coils) beard.Lock(hug, 10, 3, coil);
    }

    // The oasis is on the king's crown, and its water runs down. At the end, the line reaches his mouth.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        AddMountain(page, 2, "2.4,2.6 6,0.9 11,0 20,-1.4");
        face.DrawHappy(Place(page, 0, -1.2f, 10).Sized(0.72f));
        Place(page, 0, 5.2f, 5).Draw(0, paints.Lake, Outlines.Oval(0, 0, 7.2f, 1.4f));
        Place(page, -0.4f, 5, 6).Sways(from, 3.5f * course.Beat, -1, new(0, 0, 4)).Take(palm.Palm(3.8f));
        // At the end, the beard is full of water, and the drops fall behind it.
        var rain = Place(page, 0, 0, 6).Steps(new(0, 0, 5 * Layer), course.Song.End);
        foreach (var i in Enumerable.Range(0, 3))
            rain.Part("Drops", default).Rains(from + i * course.Beat, 3 * course.Beat, 40, new(0, 7, 0)).DrawAll(0, paints.Lake, Drops(i));
        // Water continues the line from the end of the path to the mouth.
        course.AddClearPage(course.Song.End, course.Song.End + 60, default, distance: 12).Part("Sip", new(0.5f, -5.2f, 0))
            .Flows(course.Song.End + 0.1, 0.5f, isUpwards: true).Draw(0, paints.Foam, "-0.26,0 0.26,0 0.08,2.9 -0.3,2.9");
    }

    // Returns every third drop of the shower. The drops fall beside the face.
    private static IEnumerable<string> Drops(int first) =>
        from i in Enumerable.Range(0, 14)
        from row in Enumerable.Range(0, 2)
        from side in Pages.Sides
        where (i + side + 1) % 3 == first
        // Small shifts keep the drops out of rows.
        let shift = 0.5f * ((3 * i + 2 * row + side + 1) % 5 - 2)
        select DropAt(side * (4.1f + 0.95f * i), 7.5f - 5.8f * i % 7 - 7 * row + shift);

    private static string DropAt(float x, float y) =>
        Outlines.Thin(Ink.Shape(Outlines.Curve([.. Tuft.Read(Drop)]).Select(corner => new Vector2(x + 1.3f * corner.X, y + 1.3f * corner.Y))));
}
