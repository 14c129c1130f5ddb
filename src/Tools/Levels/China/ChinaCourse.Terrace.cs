/*
 * Builds the scenery around the finish, plus one tower much earlier, at bar 38.75. The three
 * private methods do not call each other; each works out its positions from the course and adds
 * objects to it. The terrace and the fireworks hang directly under the course root, while flowers
 * and towers first reserve their ground with KeepFree and are then put at a time on the path.
 */
using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The terrace at the end of the path, the last flowers and fireworks, and the towers of the town.
internal sealed partial class ChinaCourse
{
    private const float TerraceWidth = 13, TerraceLength = 20;

    // The burning pearl lies on the terrace, and steps lead down into the water.
    private void BuildTerrace()
    {
        // Relative to the end of the path, the slab's surface lies at -0.1 and reaches from 2.4 to
        // 22.4 ahead.
        const float top = -0.1f, begin = 2.4f;
        var stones = new SceneObject("Terrace", course.Root);
        stones.Transform.LocalPosition = course.On(course.Song.End).Place;
        stones.Add<StaticObjectsContainer>();
        var middle = begin + TerraceLength / 2;
        stones.Solid("Cube", new(0, top - 1, middle), new(TerraceWidth, 2, TerraceLength), paints.Walls);
        stones.Solid("Cube", new(0, top - 0.4f, middle), new(TerraceWidth + 0.5f, 0.4f, TerraceLength + 0.5f), paints.Gold);
        for (var i = 1; i < 3; i++)
        {
            // Each step comes 1.3 nearer and 0.5 lower but is 2 deep, so neighbours overlap
            // without a gap: the first spans 1.1 to 3.1, the second -0.2 to 1.8.
            var front = begin - 1.3f * i;
            stones.Solid("Cube", new(0, top - 0.5f * i - 0.5f, front + 1), new(TerraceWidth - 1.6f, 1, 2), paints.Mane);
            stones.Solid("Cube", new(0, top - 0.5f * i - 0.12f, front), new(TerraceWidth - 1.5f, 0.2f, 0.2f), paints.Gold);
        }

        foreach (var side in new[] { -1, 1 })
            foreach (var (ahead, height) in new[] { (begin + 0.7f, 2.6f), (begin + 5, 1.8f) })
            {
                // Insets the lanterns by 0.7, which puts them at 5.8 on either side. All their
                // pieces are stacked from `top`, so a new height moves the whole lantern.
                var x = side * (TerraceWidth / 2 - 0.7f);
                stones.Solid("Prism 8", new(x, top + 0.25f, ahead), new(1.5f, 0.5f, 1.5f), paints.Gold);
                stones.Solid("Cylinder 12", new(x, top + height / 2, ahead), new(0.6f, height, 0.6f), paints.Mane);
                stones.Solid("Prism 8", new(x, top + height, ahead), new(1.4f, 0.24f, 1.4f), paints.Gold);
                stones.Solid("Sphere 10", new(x, top + height + 0.9f, ahead), new(1.7f, 1.6f, 1.7f), paints.Red);
                stones.Solid("Prism 8", new(x, top + height + 1.75f, ahead), new(0.9f, 0.24f, 0.9f), paints.Gold);
            }
    }

    // Large flowers open in pairs along the last stretch of the path, and fireworks fade slowly in the sky behind the terrace.
    private void OpenLastFlowers()
    {
        var end = course.Song.End;
        foreach (var (i, before) in new[] { 5.2, 3.7, 2.2, 0.8 }.Index())
            foreach (var isLeft in new[] { true, false })
            {
                const float size = 3.4f, room = 6.3f;
                var time = end - before;
                // Samples the path from 0.6 before to 0.6 after the flower's time, so that the
                // flower stands 6.3 outside the widest bend there, not just beside one point.
                var corners = Enumerable.Range(-6, 13).Select(step => course.Way.At(Math.Min(time + 0.1 * step, end)).X);
                var place = new Vector3(isLeft ? corners.Min() - room : corners.Max() + room, -Depth, CourseWay.Ahead(time));
                course.KeepFree(place, size, time);
                course.Put(GreatLotus.Build(time - 2.4, beat, size, i % 2 == 0 ? paints.Red : paints.Petals, i % 2 == 0 ? paints.Paper : paints.Bloom, paints), new(time, place, 0));
            }

        var sky = new SceneObject("Last fireworks", course.Root);
        sky.Add<Backdrop>();
        // The index sets the start: one flower per beat, from 4.5 beats to half a beat before the
        // end.
        foreach (var (i, (place, size)) in new[]
            { (new Vector3(-26, 5, 64), 5f), (new(32, 6, 64), 4.6f), (new(-8, 3.5f, 64), 4.6f), (new(13, 5, 64), 5.4f), (new(2, 8.5f, 64), 5) }.Index())
            sky.Part("Flower", place).Take(SkyFlower.Build(end - (4.5 - i) * beat, size, i % 2 == 0 ? Palette.Read("#FF3A24") : Palette.Read("#FFB428"), fades: 14));
    }

    // A high tower stands beside the market, and two more stand behind the terrace.
    private void RaiseTowers()
    {
        var passes = course.Bar(38.75);
        PutTower(passes, new(BesideAll(passes, true, 9), -Depth, CourseWay.Ahead(passes)), 5.6f, 5);
        var end = course.On(course.Song.End).Place;
        // At 24 ahead, the towers' centres lie beyond the slab's far edge at 22.4.
        foreach (var side in new[] { -1, 1 }) PutTower(course.Song.End, end + new Vector3(16.5f * side, -Depth, 24), 5.6f, 6);

        void PutTower(double time, Vector3 place, float width, int floors)
        {
            // Reserves the full width as the radius, which leaves a margin around the tower.
            course.KeepFree(place, width, time);
            course.Put(Pagoda.Build(width, floors, paints), new(time, place, 0));
        }
    }
}
