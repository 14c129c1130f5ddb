using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pages of the last day. The king gives the only water back to the palm.
internal sealed partial class DesertCourse
{
    // The king holds the full cup and the dry palm. He is about to drink.
    private void WeighTheWater(SceneObject page)
    {
        var drinks = course.Bar(37);
        var weighs = page.Shown(0, drinks);
        AddMountain(weighs, 2, "2.6,0.4 6,-1.4 10.6,-5 17,-12");
        Place(weighs, 0, -2, 8).Take(king.Front(1.3f, KingMood.Sad));
        AddTongue(weighs, 18, "0,-1.5,0.9 0.04,-2.2,1 0,-3.4,0.9");
        Offer(weighs, 16, "-2.4,-9,0.1 -3.8,-6,2.4 -4.6,-3,2 -4.6,-0.6,1.4 -3.8,1.4,0.6", 0.64f, drink: paints.Lake);
        Place(weighs, 3.8f, 1, 20, 12).Take(dry.Palm(5.6f, droop: 60));
        beard.Lock(weighs, 16, 4, "2.4,-9,0.6 3.8,-6,2.4 4.8,-3,2 5,-0.4,1.5 4,1.4,0.7");
        beard.Lock(weighs, 28, 3, "3.2,1,0.4 3.8,1.7,0.9 4.7,1.7,0.2");
        var near = page.Shown(drinks);
        AddSand(near, -2.4f, 13);
        AddCoat(near, "-9,3 -12,0 -16,-5 -20,-12", "-0.4,-1 0,-4 -1,-8 -1.4,-12");
        Place(near, -4, 0.4f, 12, -8).Take(king.Profile(1.35f, hasTongue: false));
        Offer(near, 14, "-5,-1.3,0.1 -2.6,-1.1,2.1 0,-1.3,2.2 2.2,-1.4,1.6 3.2,-0.8,0.8", 1.2f, 12, paints.Lake);
    }

    // The cup from above. The king sees himself in the water, and the dry palm behind him.
    private void LookIntoTheCup(SceneObject page)
    {
        page.Draw(5, paints.Gold, Outlines.Disc(new(0, 3.9f), 5.2f));
        page.Draw(7, paints.Lake, Outlines.Disc(new(0, 3.9f), 4.4f));
        Place(page, 1.2f, 1.5f, 14).Sways(course.Bar(39), 3.5f * course.Beat, -1, new(0, 0, 3)).Take(king.Front(1.12f, KingMood.Sad));
        Place(page, -2.9f, 1.1f, 10).Take(dry.Palm(5, droop: 60));
        foreach (var side in Pages.Sides)
        {
            var half = page.Sized(side);
            beard.Lock(half, 2, 7, "13,-12,5 9,-6,4.6 6.6,-1,4 5.6,2.4,3.4");
            foreach (var (x, y) in new[] { (4.1f, 0.2f), (3.7f, 1.6f), (3.6f, 3), (3.9f, 4.4f) })
                half.AddLimb(20, paints.Skin, new(7, y - 0.8f, 1.3f), new(5.4f, y - 0.1f, 1.25f), new(x, y, 1.05f));
        }
    }

    // The king's face from very near. The dry palm is reflected in his eyes, and a tear falls.
    private void WeepForThePalm(SceneObject page)
    {
        var face = Place(page, -1.4f, 0);
        face.Draw(2, paints.Ink, "-0.75,7 0.75,7 1.5,0 -1.5,0");
        face.Draw(10, paints.Gold, Outlines.Box(-8.6f, 8.6f, 8.7f, 16));
        foreach (var side in Pages.Sides)
        {
            var half = face.Sized(side);
            half.Draw(2, paints.Ink, "1.5,3.2 4,6.1 6.5,3.2 4,0.3");
            half.Draw(8, paints.Ink, "0.9,7.2 7.2,4.9 7.2,6.1 0.9,8.4");
            beard.Draw(half, 6, 6, "8,12 8.2,6 8.4,0 8,-12", "22,12 22,6 22,0 22,-12");
            Place(half, 4.3f, 0.9f, 4).Sized(-1).Take(bright.Palm(3.2f, droop: 60));
            // The eyelid.
            half.Draw(7, paints.Dune, "2.95,4.88 4,6.1 6.02,3.76");
        }

        Place(page, 2.6f, -0.9f, 10).Floats(course.Bar(41), 3.5f * course.Beat, 1, new(0, -0.6f, 0)).Sized(1.8f).Draw(0, paints.Lake, Drop);
    }

    // The king pours all the water on the palm, which turns green from its root.
    private void GiveTheWater(SceneObject page)
    {
        var gives = course.Bar(42);
        AddSand(page, -2);
        AddCoat(page, "-14,1.4 -16,-1 -18,-5 -20,-12", "-9,1 -8.4,-3 -8.6,-7 -9,-12");
        Place(page, -11.6f, 0.8f, 12).Take(king.Profile(0.62f));
        Offer(page, 14, "-12,-1,1 -8.4,0.6,3 -6.4,4.4,3 -4.6,7.4,2.2 -2.5,7.6,1", 1, -112, paints.Lake);
        water.Draw(page, 10, 4, "-0.2,6.6 0,4 0,1 -0.2,-2.2", "1.2,7.2 1.7,4 1.7,1 1.9,-2.2");
        page.Draw(10, paints.Lake, Outlines.Oval(1.8f, -2.2f, 6.4f, 1.2f));
        Place(page, 1.7f, -2.3f, 12).Take(dry.Palm(7.6f, droop: 50));
        foreach (var (i, share) in new[] { 0.3f, 0.5f, 0.7f, 1 }.Index())
            Place(page.Shown(gives + (3 + 3 * i) * course.Beat), 1.7f, -2.3f, 14 + i).Take(palm.Stem(7.6f, share));
    }

    // The palm grows at once, and lifts the king out of the flood.
    private void RideThePalm(SceneObject page)
    {
        AddGrove(page);
        var lifted = Place(page, -1.2f, -2.8f, 8).Pops(course.Bar(44 + Fifth), 2 * Quick);
        beard.Lock(lifted, 0, 6, "1,7.6,2.4 3.4,6.2,3 6,7,3.2 8.4,5.6,2.6 10.6,6.4,1.4", 0.14f);
        Place(lifted, 1.3f, 6.7f, 8).Sways(course.Bar(45), 3.5f * course.Beat, -1, new(0, 0, 4)).Take(king.Front(1.06f));
        Place(lifted, 0.2f, 0, 24).Take(palm.Palm(6.2f, droop: 62));
    }

    // The king embraces the palm.
    private void EmbraceThePalm(SceneObject page)
    {
        AddGrove(page);
        foreach (var side in Pages.Sides) beard.Draw(page.Sized(side, new(-1.4f, 0, 0)), 2, 8, "0,1 0,0 0,-1 0,-2.4", "2,2.4 4,1.4 5.6,-0.4 6.4,-2.4");
        AddSand(page, -2.4f, 4);
        Place(page, -1.2f, 0.2f, 8, -14).Take(king.Front(1.35f, KingMood.Calm));
        Place(page, 1.4f, -3, 18).Take(palm.Palm(10.6f));
        beard.Lock(page, 22, 5, "-5.6,-1.6,1 -3.4,-1,2.4 -0.4,-1.2,2.4 2,-0.4,1.7 3.2,0.5,0.5");
    }

    // Adds the water below the path, and palms for a wide window.
    private void AddGrove(SceneObject page)
    {
        AddSand(page, -2.4f, 7);
        foreach (var (x, height) in new[] { (-16.5f, 9.5f), (-10.5f, 7), (11.4f, 7.6f), (15.4f, 10) }) Place(page, x, -2.6f, 1).Take(palm.Palm(height));
    }

    // The oasis sits on the crown again, and its water runs down. At the end, the beard is full of water, and the line reaches the mouth.
    private void TakeAShower(SceneObject page)
    {
        var from = course.Phrase(8);
        page = Place(page, 0.3f, 0);
        AddMountain(page, 4, "2.4,0.8 6,-1 10.6,-5 17,-12");
        Place(page.Shown(0, course.Song.End), 0, -2, 14).Take(king.Front(1.22f));
        Place(page.Shown(course.Song.End), 0, -2, 14).Take(king.Front(1.22f, KingMood.Happy));
        AddTongue(page, 18, "0,-1.5,0.8 0.08,-2.4,1 0.28,-4.2,0.9");
        Offer(page, 16, "2,-9,0.1 3.6,-6,2.4 4.6,-3.4,1.9 4.4,-1.6,1.3 3.5,-0.8,0.6", 0.64f, drink: paints.Lake);
        var pours = Place(page, 0, 4.4f, 8).Flows(from + course.Beat, Quick, isUpwards: true, Ease.OutCubic);
        foreach (var side in Pages.Sides)
            water.Draw(pours.Sized(side), 0, 9, "0,0 0.6,-2 1.4,-4 2.4,-6.2", "4.3,0 4.7,-2 5.6,-4.2 8,-6.2", 0.1f);
        var oasis = Place(page, 0, 4.3f, 12);
        oasis.Draw(0, paints.Lake, Outlines.Oval(0, 0, 9.2f, 1.8f));
        oasis.Part("Palm", new(-0.5f, 0.2f, -0.1f)).Sways(from, 3.5f * course.Beat, -1, new(0, 0, 4)).Take(palm.Palm(4.2f));
        // Water continues the line from the end of the path to the mouth.
        course.AddClearPage(course.Song.End, course.Song.End + 60, default, distance: 12).Part("Sip", new(0.5f, -5.2f, 0))
            .Flows(course.Song.End + 0.1, 0.5f, isUpwards: true).Draw(0, paints.Foam, "-0.26,0 0.26,0 0.02,3.7 -0.34,3.7");
    }
}
