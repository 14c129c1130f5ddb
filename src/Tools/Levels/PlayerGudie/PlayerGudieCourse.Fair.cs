using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The fair on the books, where the waltz returns at double speed.
internal sealed partial class PlayerGudieCourse
{
    // Seconds between the beat that makes a part of the fair real and the moment at which the line passes that part.
    private const double FairLead = 2.2;

    private const float TentWidth = 6.4f, TentHeight = 7;

    private void BuildFair()
    {
        const float aside = 15.5f;
        var (first, last) = (BooksFrom + 0.9, BooksEnd - 0.4);
        var middle = course.Way.MeanX(course.Beats(first, last));
        // The same things stand on both sides, so that the path runs through an alley.
        Func<Material, SceneObject>[] kinds =
        [
            BuildTent, paint => Fair.AirBalloon(beat, 2, 2.4f, paints.White, paint, paints.Wood),
        ];
        Material[] colours = [paints.Roof, paints.Water, paints.Accent, paints.Leaf];
        foreach (var (i, time) in course.Beats(first, last, 1.5).Index())
            foreach (var side in new[] { -1, 1 })
                Raise(kinds[i % kinds.Length](colours[i / 2 % colours.Length]), side * aside, time, 9);
        Raise(BuildRoundabout(), 29, course.Bar(28), 17);
        Raise(Fair.BigWheel(course.Bar(28), beat, 16, 9, paints.White, paints.Roof, paints.Sun, paints.Water, paints.Leaf), -31, course.Bar(29), 15);

        void Raise(SceneObject thing, float right, double passes, float island)
        {
            var real = Math.Max(Math.Round((passes - FairLead) / beat) * beat, Scene(5));
            var place = new Vector3(middle + right, PaperAt(CourseWay.Ahead(passes)), CourseWay.Ahead(passes));
            course.KeepFree(place, 0.45f * island, 0);
            LayIsland(new(real, place, 0), real, island);
            course.Put(thing.Drafted(real, paints.Draft, paints.Shade, thing.Name == "Tent" ? TentModel() : null), new(real, place, 0));
        }
    }

    // The outline of a tent, without its stripes.
    private SceneObject TentModel()
    {
        var model = new SceneObject("Model");
        model.Solid("Cylinder 8", new(0, 0.21f * TentHeight, 0), new(TentWidth, 0.42f * TentHeight, TentWidth), paints.White);
        model.Solid("Cone 8", new(0, 0.67f * TentHeight, 0), new(1.1f * TentWidth, 0.5f * TentHeight, 1.1f * TentWidth), paints.White);
        return model;
    }

    private SceneObject BuildTent(Material stripes)
    {
        var tent = new SceneObject("Tent");
        var cloth = tent.Part("Cloth", default).Take(Fair.Tent(beat, TentWidth, TentHeight, paints.White, stripes));
        // The cloth does not move, so that its many stripes are drawn as two shapes.
        cloth.Find<LocalScaleAnimator>()!.RemoveNow();
        cloth.Add<StaticObjectsContainer>();
        return tent.Part("Top", new(0, 0.9f * TentHeight, 0)).Take(Fair.Flag(beat, 0.3f * TentHeight, stripes, paints.Sun)).Parent!;
    }

    // Builds a roundabout of rubber ducks. It begins to turn with the faster dance.
    private SceneObject BuildRoundabout()
    {
        const int ducks = 6;
        const float radius = 6;
        var piece = new SceneObject("Roundabout");
        piece.Solid("Cylinder 24", new(0, 0.4f, 0), new(2.3f * radius, 0.8f, 2.3f * radius), paints.White);
        piece.Solid("Cylinder 12", new(0, 4.4f, 0), new(1.4f, 8, 1.4f), paints.Sun);
        var wheel = piece.Part("Wheel", default);
        wheel.Add<Rotate>(turn =>
        {
            turn.rotate = new(0, -360, 0);
            turn.duration = 12 * beat;
            turn.easeType = Ease.Linear;
            turn.loop = true;
        });
        wheel.Part("Roof", new(0, 7.6f, 0)).Canopy(1.16f * radius, 3, paints.White, paints.Roof);
        var seats = wheel.Part("Seats", default);
        for (var i = 0; i < ducks; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / ducks);
            seats.Part("Seat", new(0.8f * radius * sin, 1.8f, 0.8f * radius * cos), new(0, 360f * i / ducks + 90, 0)).Take(DrawnAnimals.Duck(paints, beat, 0.75f));
        }

        foreach (var hop in seats.AddJumps(1.1f)) hop.loopCount = -1;
        var start = wheel.Add<PlainsAnims>();
        piece.Calls(course.Bar(26), start, nameof(start.StartAnim), nameof(start.StopAnim));
        return piece;
    }
}
