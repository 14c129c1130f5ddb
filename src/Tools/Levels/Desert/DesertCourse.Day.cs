using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The pictures from noon to the evening: the king's footprints, the proud king, his crown full of sand, and his shadow.
internal sealed partial class DesertCourse
{
    // The first footprint lies below the start, and a caravan crosses it. The second footprint appears ahead of the line. The king's shadow walks past.
    private void LeaveFootprints()
    {
        const float size = 3.7f;
        foreach (var (i, (bar, right, ahead)) in new[] { (1.0, -1f, 4f), (3, 14, 62) }.Index())
        {
            var print = Lay(right, ahead);
            Flat(print, i == 0 ? 8 : -6).Part("Stamp", default).Grows(course.Bar(bar), 0.12f, Ease.OutCubic).Take(shadow.Print(size, isLeft: i == 1));
            if (i > 0) course.Put(Moods.Quake(course.Bar(bar), 0.4f), course.On(course.Bar(bar)));
        }

        Flat(Lay(0, 9), height: 0.06f).Part("Walks", default).Floats(0, 6, 1, new(4, 0, 0), Ease.Linear).Take(DesertCaravan.Row(4, 1.9f, paints.Print));
        Flat(Lay(45, -24), -4, 0.02f).Part("Walks", default).Floats(0, 6, 1, new(0, 46, 0), Ease.Linear).Take(shadow.Marching(1.7f, paints.Shadow, 0, step, 8));

        // Returns a part on the sand that is visible until phrase 2. Its position is relative to the start.
        SceneObject Lay(float right, float ahead)
        {
            var place = new SceneObject("First picture");
            var part = place.Part("Ends", default).Leaves(course.Phrase(2), default, 0.01f);
            course.Put(place, course.On(0).Straight.Moved(right, ahead).Up(-Depth));
            return part;
        }
    }

    // The proud king walks beside the path until the second mirage appears. The ground shakes in each bar.
    private void March()
    {
        var page = Picture("Proud king", 4, 8 + Fifth, new(-12, 0, 66)).Part("Walks", default).Floats(course.Bar(4), 9 * step, 1, new(12, 0, 0), Ease.Linear);
        Flat(page, 180, 0.05f).Part("Train", default).Sways(course.Bar(4), step, 10, new(0, 0, 1.5f)).Take(figure.Trail(paints.Shadow));
        page.Take(figure.Marching(1.45f, paints.Shadow, course.Bar(4), step, 10));
        Picture("Caravan", 4, 8 + Fifth, new(17, 0, 60)).Part("Walks", default).Floats(course.Bar(4), 9 * step, 1, new(8, 0, 0), Ease.Linear)
            .Take(DesertCaravan.Row(3, 2.6f, paints.Shadow));
        for (var bar = 5; bar < 9; bar++) course.Put(Moods.Quake(course.Bar(bar), 0.25f, 0.3f), course.On(course.Bar(bar)));
    }

    // The king fills his crown in a mirage and pours it over his head. The mirage vanishes, and the water turns out to be sand. The heap before the king grows
    // in each bar.
    private void PourSand()
    {
        var page = Picture("Cheated king", 8 + Fifth, 13, new(0, 0, 76));
        page.Take(figure.Pouring(Giant, paints.Page, course.Bar(8 + Fifth), course.Bar(9), 9));
        var heap = page.Part("Heap", new(0, 0, -3));
        for (var bar = 9; bar < 13; bar++) heap = heap.Part("Grows", default).Floats(course.Bar(bar), 0.4f, 1, new(0, 2.4f, 0), Ease.OutCubic);
        heap.Board(Ink.Shape(Ink.Mirror(new(-44, -16, 0), new(-26, -8, 0), new(-12, -2, 0), new(0, 0, 0))), default, 1, 1, 0.01f, paints.Page);
        Spill(page, course.Bar(9), paints.Sand);
    }

    // Two streams run from the king along both sides of the path. They become longer in each bar.
    private void Spill(SceneObject page, double time, Material paint)
    {
        var stream = Flat(page, 180, 0.18f).Part("Stream", default).Flows(time, 4 * step, isUpwards: true, Ease.OutCubic);
        foreach (var side in new[] { -1, 1 })
            stream.Board(Ink.Stroke(Ink.Round(new(12, -2, 5), new(15, 16, 7), new(13, 34, 5), new(18, 54, 7),
                new(14, 74, 5), new(19, 96, 7), new(17, 112, 4), new(16.6f, 115, 1))),
                default, side, 1, 0.01f, paint);
    }

    // The camera looks down on the king, who creeps along the path.
    private void Creep()
    {
        var page = Picture("Creeping king", 17, 20 + Fifth, new(-16.5f, 0, -11))
            .Part("Creeps", default).Floats(course.Bar(17), 7 * step, 1, new(0, 0, 7), Ease.Linear)
            .Part("Drifts", default).Rises(course.Bar(17), new(-5, 0, 0), 2, Ease.InOutSine);
        Flat(page, 6, 0.2f).Take(new DesertKing(paints.Robe, paints.Gold, paints.Skin, layer: 0.03f).Creeping(1.7f, course.Bar(17), step, 8));
    }

    // The king stands behind the camera. The path leads between the endless legs of his shadow.
    private void SetTheSun()
    {
        var page = Picture("Endless shadow", 13, 17, default);
        Flat(page).Part("Starts", new(0, -25, 0)).Flows(course.Bar(13), 1.2f, isUpwards: true, Ease.OutCubic)
            .Part("Walks", new(0, 25, 0)).Sways(course.Bar(13), step, 8, new(0, 0, 1.5f)).Take(shadow.Cast());
        Picture("Caravan", 13, 17, new(-9, 0, 40)).Take(DesertCaravan.Row(4, 2, paints.Shadow));
    }
}
