using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The sea serpent, which becomes real loop by loop. The path leads over its back.
internal sealed partial class PlayerGudieCourse
{
    private const double HumpFrom = 35.25, HumpTo = 37.2;
    private const float HumpHeight = 4.6f;

    private void DrawSerpent()
    {
        // The time at which the line passes each part, and the distance to the right of the path.
        (double Time, float Right, float Size)[] loops = [(31.5, 15, 8), (32.7, 14.5f, 9.5f), (33.9, 13.5f, 11), (35, 10.5f, 11), (HumpFrom + 0.95, 0.5f, 8.6f)];
        var serpent = new SeaSerpent(paints, beat);
        var drawn = course.Bar(15);
        for (var i = 0; i < loops.Length; i++)
        {
            var next = i + 1 < loops.Length ? loops[i + 1] : (Time: 37.4, Right: -11f, Size: 0f);
            var way = PlaceOf(next.Time, next.Right) - PlaceOf(loops[i].Time, loops[i].Right);
            Draw(serpent.Loop(i, loops[i].Size, hasFins: i < loops.Length - 1), loops[i].Time, loops[i].Right, drawn + i * beat / 2, MathF.Atan2(way.X, way.Z) * Maths.Degrees);
        }

        Draw(serpent.Head(), 37.4, -12, drawn + loops.Length * beat / 2, 8);
        CrossSerpent();

        void Draw(SceneObject part, double time, float right, double real, float yaw)
        {
            var place = PlaceOf(time, right);
            course.KeepFree(place, 5, 0);
            var piece = part.Drafted(real, paints.Draft);
            piece.Add<Landmark>();
            course.Put(piece, new(real, place, yaw));
        }

        // The serpent follows the general direction of the path, not each zigzag.
        Vector3 PlaceOf(double time, float right) => new(course.Way.MeanX(time, 4, 0.25) + right, PaperAt(CourseWay.Ahead(time)), CourseWay.Ahead(time));
    }

    // Lays the planks that lead over the serpent's back. The pencil draws them one after another.
    private void CrossSerpent() => course.LayPlanks(HumpFrom, HumpTo, paints.Path, length: 1.5f, motion: (plank, comes, _) =>
    {
        var place = plank.Transform;
        plank.Parent!.Solid("Edges Cube", place.LocalPosition, place.LocalScale, paints.Chalk, place.LocalEulerAngles);
        plank.Grows(comes, 0.25f, Ease.OutCubic);
    }, lead: Foresight);
}
