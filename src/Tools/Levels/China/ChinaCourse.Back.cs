using System.Numerics;
using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

// The golden dragon's back, over which the line runs.
internal sealed partial class ChinaCourse
{
    // The time in seconds from the moment at which a part of the back surfaces until the line reaches it.
    private const double BackLead = 4.4;

    // The back surfaces as soon as the dragon has dived, from the near end to the far one.
    private void Surface(SceneObject piece, double comes, double goes) =>
        piece.Rises(Math.Max(comes, course.Bar(31.9) + 0.2 * (comes + BackLead - Back.From)), new(0, -12, 0), 1.1f, Ease.OutBack);

    private void LayBack()
    {
        const double step = 0.15, round = 0.3, instant = 0.05;
        const float size = 7, flat = 0.62f;
        var count = (int)((Back.To - Back.From) / step) + 5;
        for (var i = -2; i < count; i++)
        {
            var time = Back.From + step * i;
            // The body becomes thinner towards both ends.
            var share = Math.Clamp((float)(i + 3) / (count + 3), 0, 1);
            var width = size * MathF.Min(1, 0.4f + 3 * MathF.Min(share, 1 - share));
            var place = At(time, width);
            var way = At(time + instant, width) - At(time - instant, width);
            var piece = new SceneObject("Back", course.Root);
            piece.Transform.LocalPosition = place;
            piece.Transform.LocalRotation = Maths.LookRotation(way);
            piece.Transform.LocalScale = new(1, flat, 1);
            DragonBody.AddRing(piece, width, way.Length() / (float)(2 * instant) * (float)step, paints.Golden);
            foreach (var side in new[] { -1, 1 }) DragonBody.AddFin(piece, width, i % 2 == 0 ? paints.Golden.Mane : paints.Golden.Tips, 84 * side, 0.45f);
            Surface(piece, time - BackLead, 0);
            course.KeepFree(place, 0.7f * width, time);
        }

        Vector3 At(double time, float width)
        {
            const float below = 0.75f;
            var x = course.Way.MeanX(time, 6, round / 6);
            return new(x, course.RaisedAt(time) - below - 0.5f * flat * width, CourseWay.Ahead(time));
        }
    }
}
