using System.Numerics;
using Segno.Engine;
using Segno.Game;
using static Segno.Tools.Parts;

namespace Segno.Tools;

/// <summary>Fields of several crops, which fill the view from above. Near the path, a field ripens on each beat shortly before the line passes.</summary>
internal sealed class Patchwork(CourseBuilder course, AutumnPaints paints, float beat)
{
    // The size of a field, and the distance from the path up to which there are fields, in world units.
    private const float Length = 21, Width = 14, Reach = 96;

    private readonly Material?[] crops = [paints.Corn, null, paints.Clover, paints.Rise, paints.Corn, paints.Clover];

    /// <summary>Adds the fields of the phrases 3 and 4.</summary>
    public void Sew()
    {
        const int half = 40;
        // Most fields never change, so they are drawn together.
        var still = course.Root.Part("Fields", default);
        still.Add<StaticObjectsContainer>();
        for (var row = -half; row < half; row++)
            for (var column = -half; column < half; column++)
                if (PlaceOf(row, column) is { } spot) AddField(still, spot, 100 * (row + half + 10) + column);
    }

    // Returns the middle of a field, or null if no field lies there.
    private Spot? PlaceOf(int row, int column)
    {
        const float before = 6, behind = 24;
        var ahead = (row + 0.5f) * Length;
        var aside = (column + 0.4f * (row % 2)) * Width;
        var place = new Vector3(ahead + aside, 0, ahead - aside) / MathF.Sqrt(2);
        var time = place.Z / CourseWay.Ahead(1);
        if (place.Z < course.On(course.Phrase(3)).Place.Z - before || place.Z > course.On(course.PhraseEnd(4)).Place.Z + behind) return null;
        var path = course.On(time).Place;
        return MathF.Abs(place.X - path.X) > Reach ? null : new(time, place with { Y = path.Y - course.Depth + 0.043f }, 45);
    }

    private void AddField(SceneObject still, Spot spot, int number)
    {
        const float near = 34;
        if (crops[(int)(crops.Length * Any(number, 80))] is not { } crop) return;
        var isNear = spot.Time > course.Phrase(4) + 1 && spot.Time < course.PhraseEnd(4) && MathF.Abs(spot.Place.X - course.Way.MeanX(spot.Time, 8, 0.25)) < near;
        if (isNear) course.Put(Ripening(spot.Time, number), spot);
        else still.Part("Place", spot.Place, new(0, spot.Yaw, 0)).Take(Plot(crop, number));
    }

    private SceneObject Ripening(double passed, int number)
    {
        const double early = 3.2;
        var start = course.Phrase(4);
        var time = start + Math.Max(Math.Round((passed - early - start) / beat), 0) * beat;
        var field = new SceneObject("Ripe field");
        field.Part("Ripens", default).Grows(time, 0.4f).Take(Plot(number % 4 == 0 ? paints.Meadow : paints.Corn, number));
        return field;
    }

    private SceneObject Plot(Material crop, int number)
    {
        var plot = new SceneObject("Plot");
        plot.Solid("Plane", default, new(Width - 0.5f, 0.001f, Length - 0.5f), crop);
        if (number % 3 > 0) return plot;
        for (var i = 0; i < 4; i++) plot.Solid("Plane", new((i - 1.5f) * 3.2f, 0.03f, 0), new(1.1f, 0.001f, Length - 2), paints.Ground);
        return plot;
    }
}
