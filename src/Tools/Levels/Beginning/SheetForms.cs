using System.Globalization;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>
/// The forms into which the sheet folds itself, in units of the page. Each line is a facet: its paper, and its corners. The paper is white (`w`), white in the
/// shade (`s`), red (`r`) or red in the shade (`d`). Facets after a line `+` cover those before it. The lines `o` are the two holes that are the eyes: the
/// middle, the size and the tilt in degrees. A hole that is not visible has no size.
/// </summary>
internal static class SheetForms
{
    /// <summary>The sheet with one folded corner. It is larger than the screen.</summary>
    public const string Draft = """
        w -24,9.3 -7.4,9.2 -5.4,-14 -24,-14
        s -7.4,9.2 0.9,9.1 -5.4,-14
        w 0.9,9.1 5.1,3.7 4.7,-14 -5.4,-14
        +
        d 0.9,9.1 2.8,6.7 0,5.1
        r 2.8,6.7 5.1,3.7 0,5.1
        o -3.6,5.4 1.8,1.8 0
        o -1.1,5.4 1.8,1.8 0
        """;

    /// <summary>The folded corner covers an eye.</summary>
    public const string Patch = """
        w -24,9.3 -7.4,9.2 -5.4,-14 -24,-14
        s -7.4,9.2 -1.7,9.1 -5.4,-14
        w -1.7,9.1 5.1,0.1 4.7,-14 -5.4,-14
        o -3.6,5.4 2.1,2.1 0
        o -0.9,5.4 1.8,1.8 0
        +
        d -1.7,9.1 1.4,5 -3.4,2.6
        r 1.4,5 5.1,0.1 -3.4,2.6
        """;

    /// <summary>The sheet has enough of its corner.</summary>
    public const string Doubt = """
        w -24,9.3 -7.4,9.2 -5.4,-14 -24,-14
        s -7.4,9.2 0.5,9.1 -5.4,-14
        w 0.5,9.1 5.1,3 4.7,-14 -5.4,-14
        o -3.8,5 2,2 0
        o -1.6,5 2,2 0
        +
        d 0.5,9.1 2.6,6.4 -0.6,4.7
        r 2.6,6.4 5.1,3 -0.6,4.7
        s -5,5.1 -0.6,5.1 -0.3,6.4 -5,6.4
        """;

    /// <summary>A plane, seen from above. The corner bends one of its wings.</summary>
    public const string Plane = """
        w 0.3,9.7 -6.8,-7.6 -1.3,-2.4
        s 0.3,9.7 -1.3,-2.4 0.2,-5
        w 0.3,9.7 0.2,-5 1.7,-2.4
        s 0.3,9.7 1.7,-2.4 2.5,-3.4 3.7,1
        +
        r 3.7,1 2.5,-3.4 6.2,-3
        d 2.5,-3.4 6.2,-3 5.2,-7.6
        o -0.8,4.4 1.2,1.2 0
        o 1.35,4.4 1.2,1.2 0
        """;

    /// <summary>A sitting hare with one bent ear.</summary>
    public const string Hare = """
        w -2.4,1.4 -7,-3 -13,-14 0,-14 0,1
        s 2.4,1.4 7,-3 13,-14 0,-14 0,1
        +
        w -3.2,4.2 -4.5,9.9 -2.2,5.2
        s -0.6,5.5 -4.5,9.9 -2.2,5.2
        w 0.6,5.5 1.5,8.8 3.9,7.7 2.4,4.8
        s 3.2,4.2 3.9,7.7 2.4,4.8
        +
        r 1.5,8.8 3.9,7.7 3.2,5.2
        d 3.9,7.7 5.5,3.6 3.2,5.2
        +
        w -4.2,2.7 -2.8,5.2 0,5.7 0,-0.8
        s 4.2,2.7 2.8,5.2 0,5.7 0,-0.8
        o -1.9,3.5 1.4,1.4 0
        o 1.9,3.5 1.4,1.4 0
        """;

    /// <summary>The hare leaps and spreads its ears.</summary>
    public const string Leap = """
        w -4.7,-2.6 -5.6,-8.6 -2.8,-8.2 -1,-4
        s 4.7,-2.6 5.8,-7.6 3.2,-7.9 1,-4
        +
        w 0,5 -4.7,-2.6 0,-5.2
        s 0,5 4.7,-2.6 0,-5.2
        +
        w -1.4,6.4 -3,4.4 -12,7.4
        s -3,4.4 -12,7.4 -8,1.8
        w 1.4,6.4 4.4,8.8 4.6,4 3,4.4
        r 4.4,8.8 4.6,4 12,6.6
        d 4.6,4 12,6.6 9,-1.6
        +
        w -4.2,3.9 -2.8,6.4 0,6.9 0,0.6
        s 4.2,3.9 2.8,6.4 0,6.9 0,0.6
        o -1.9,4.7 1.8,1.8 0
        o 1.9,4.7 1.8,1.8 0
        """;

    /// <summary>The red back of the sheet, with a frown.</summary>
    public const string Fury = """
        r -1.9,9.1 -5.1,5 -4.8,-14 3,-14
        d 3,-14 -1.9,9.1 9,9.2 12,-14
        r 9,9.2 24,9.4 24,-14 12,-14
        +
        s -1.9,9.1 -3.5,7 -1.2,6.1
        w -3.5,7 -5.1,5 -1.2,6.1
        o -2.3,4.2 2,2 0
        o 2.1,4.2 2,2 0
        +
        d -4.2,5.2 -0.3,3.6 -0.8,6.6
        r 4,5.2 -0.3,3.6 0.6,6.6
        """;

    /// <summary>The sheet crumples itself.</summary>
    public const string Crush = """
        d 7.6,5.3 4.1,7.9 2.7,6
        w 4.1,7.9 1.9,10.3 2.7,6
        r 1.9,10.3 2.7,6 -0.4,7.3
        d 1.9,10.3 -1.5,9.5 -0.4,7.3
        w -1.5,9.5 -4.5,8.4 -0.4,7.3
        d -4.5,8.4 -0.4,7.3 -2.4,4.3
        d -4.5,8.4 -6,4.9 -2.4,4.3
        w -6,4.9 -4.4,1.9 -2.4,4.3
        r -4.4,1.9 -2.4,4.3 -0.8,1.9
        d -4.4,1.9 -1.3,-1.5 -0.8,1.9
        w -1.3,-1.5 2.4,-2.1 -0.8,1.9
        d 2.4,-2.1 -0.8,1.9 2.4,2.2
        d 2.4,-2.1 4.3,1.2 2.4,2.2
        w 4.3,1.2 7.6,5.3 2.4,2.2
        r 7.6,5.3 2.4,2.2 2.7,6
        r 2.7,6 -0.4,7.3 -2.4,4.3 -0.8,1.9 2.4,2.2
        o -1.8,5.2 2,0.5 -24
        o 2.2,5.2 2,0.5 24
        """;

    /// <summary>The crumpled sheet.</summary>
    public const string Ball = """
        r 3,7 5.2,8.9 4.6,5.6
        +
        s 5.4,5.4 4.2,6.7 2.9,5.7
        w 4.2,6.7 3,9 2.9,5.7
        w 3,9 2.9,5.7 1.9,6.4
        s 3,9 0.8,8.8 1.9,6.4
        w 0.8,8.8 -0.5,7.4 1.9,6.4
        s -0.5,7.4 1.9,6.4 0.2,5.5
        s -0.5,7.4 -1.4,5.4 0.2,5.5
        w -1.4,5.4 -1.2,2.7 0.2,5.5
        w -1.2,2.7 0.2,5.5 1.2,4.2
        s -1.2,2.7 0.7,1.4 1.2,4.2
        w 0.7,1.4 2.6,2.5 1.2,4.2
        s 2.6,2.5 1.2,4.2 3.3,4.1
        s 2.6,2.5 4.8,2.9 3.3,4.1
        w 4.8,2.9 5.4,5.4 3.3,4.1
        w 5.4,5.4 3.3,4.1 2.9,5.7
        w 2.9,5.7 1.9,6.4 0.2,5.5 1.2,4.2 3.3,4.1
        o 1.1,5.2 1.1,1.1 0
        o 2.9,5.2 1.1,1.1 0
        +
        w 0.3,4.7 1.95,5.9 0.2,6.4
        w 3.7,4.7 2.05,5.9 3.8,6.4
        """;

    /// <summary>The crumpled sheet opens an eye, very near.</summary>
    public const string Peek = """
        w -24,14 -3,14 -5,0 -24,-6
        s -3,14 -5,0 2.6,1.6 3.4,14
        w 3.4,14 2.6,1.6 24,-3 24,14
        s -24,-6 -5,0 -7,-14 -24,-14
        w -5,0 2.6,1.6 1,-14 -7,-14
        s 2.6,1.6 24,-3 24,-14 1,-14
        +
        r 2.4,11 13,13 3.2,3.4
        d 13,13 3.2,3.4 12,4.4
        o -1.6,5.4 4.4,4.4 0
        o -1.6,5.4 0,0 0
        """;

    /// <summary>The sheet stands upright. One corner is folded.</summary>
    public const string Upright = """
        w -5.1,9.2 -7,-14 0,-14 0,9.2
        s 1.3,9.2 5.2,4.6 7,-14 0,-14 0,9.2
        +
        d 1.3,9.2 3.1,7.1 0.7,5.5
        r 3.1,7.1 5.2,4.6 0.7,5.5
        o -1.7,3.9 1.4,1.4 0
        o 1.7,3.9 1.4,1.4 0
        """;

    /// <summary>Both corners are folded.</summary>
    public const string Second = """
        w -1.3,9.2 -5.2,4.6 -7,-14 0,-14 0,9.2
        s 1.3,9.2 5.2,4.6 7,-14 0,-14 0,9.2
        +
        d 1.3,9.2 3.1,7.1 0.7,5.5
        r 3.1,7.1 5.2,4.6 0.7,5.5
        r -1.3,9.2 -3.1,7.1 -0.7,5.5
        d -3.1,7.1 -5.2,4.6 -0.7,5.5
        o -1.7,3.9 1.4,1.4 0
        o 1.7,3.9 1.4,1.4 0
        """;

    /// <summary>The corners are wings.</summary>
    public const string WingsUp = """
        r -1.4,3.4 -5.2,12 -15,13
        d -1.4,3.4 -15,13 -7.4,0.4
        r -1.2,0 -1.4,3.4 -7.4,0.4
        d 1.4,3.4 5.2,12 15,13
        r 1.4,3.4 15,13 7.4,0.4
        d 1.2,0 1.4,3.4 7.4,0.4
        +
        w 0,8.6 -2.9,5.2 0,-8
        s 0,8.6 2.9,5.2 0,-8
        o -1.2,5.6 1.1,1.1 0
        o 1.2,5.6 1.1,1.1 0
        """;

    /// <summary>The wings beat down.</summary>
    public const string WingsDown = """
        r -1.4,5 -10,6.4 -16,-5
        d -1.4,5 -16,-5 -5.2,-13
        r -1.2,1 -1.4,5 -5.2,-13
        d 1.4,5 10,6.4 16,-5
        r 1.4,5 16,-5 5.2,-13
        d 1.2,1 1.4,5 5.2,-13
        +
        w 0,9.4 -2.9,6 0,-7
        s 0,9.4 2.9,6 0,-7
        o -1.2,6.4 1.1,1.1 0
        o 1.2,6.4 1.1,1.1 0
        """;

    /// <summary>The bird from the side, with raised wings.</summary>
    public const string Soar = """
        d 1.6,4.4 -0.6,3.6 4.4,13
        +
        w 5.5,6.4 2.4,8.4 1,4.6
        s 5.5,6.4 1,4.6 2.4,3.4
        w 2.4,8.4 1,4.6 -2,5.4
        s 1,4.6 2.4,3.4 -5,-1.6
        w 1,4.6 -2,5.4 -15,-4 -5,-1.6
        +
        r 1.4,4.6 -3.4,2.4 -8,14
        d -3.4,2.4 -8,14 -16,7
        o 2.9,6.6 1.1,1.1 0
        o 2.9,6.6 0,0 0
        """;

    /// <summary>The bird from the side, with lowered wings.</summary>
    public const string Sweep = """
        d 1.6,5 -0.6,4 5.4,-6
        +
        w 5.5,7.2 2.4,9.2 1,5.4
        s 5.5,7.2 1,5.4 2.4,4.2
        w 2.4,9.2 1,5.4 -2,6.2
        s 1,5.4 2.4,4.2 -5,0.6
        w 1,5.4 -2,6.2 -15,0.4 -5,0.6
        +
        r 1.4,5.4 -3.8,4.2 -3,-13
        d -3.8,4.2 -3,-13 -13,-8
        o 2.9,7.4 1.1,1.1 0
        o 2.9,7.4 0,0 0
        """;

    /// <summary>The bird, seen from below.</summary>
    public const string Below = """
        r 0.2,6 -1.2,2.2 -7,14
        d -1.2,2.2 -7,14 -15,6
        r -1.2,2.2 -15,6 -2.6,-0.6
        d 3.2,4.4 1.4,1.4 13,8
        r 1.4,1.4 13,8 14,-6
        d 1.4,1.4 14,-6 0,-1.6
        +
        w 5,9.6 -0.6,6.6 -6,-9
        s 5,9.6 4.6,3.4 -6,-9
        o 1.6,6.9 1.2,1.2 0
        o 3.7,5.6 1.2,1.2 0
        """;

    /// <summary>The bird, seen from behind. Its middle is the origin.</summary>
    public const string Distant = """
        r 0,0.3 -1.7,2.7 -4.5,3.5
        d 0,0.3 -4.5,3.5 -1.9,-0.5
        d 0.2,0.3 1.5,2.8 4,3.9
        r 0.2,0.3 4,3.9 2,-0.3
        +
        w 0.1,1.4 -0.6,0.4 0,-2.4
        s 0.1,1.4 0.8,0.4 0,-2.4
        o 0,0.8 0,0 0
        o 0,0.8 0,0 0
        """;

    /// <summary>The wing of the bird fills the page.</summary>
    public const string Home = """
        r 1.8,4.6 -30,11 -3.4,0.4
        d -30,11 -3.4,0.4 -26,-16
        r -3.4,0.4 -26,-16 1.4,-18
        d 1.8,4.6 -3.4,0.4 1.4,-18
        r 1.8,4.6 1.4,-18 18,-18
        +
        w -2.6,5 1.4,9.4 3.8,4.4
        s -2.6,5 3.8,4.4 2.6,0.8
        w 1.4,9.4 3.6,8.8 3.8,4.4
        s 3.6,8.8 5.5,6.6 3.7,6
        o 2.6,7.4 1.3,1.3 0
        o 2.6,7.4 0,0 0
        """;

    /// <summary>The bird smiles with its eyes.</summary>
    public const string Content = """
        r 1.8,4.6 -30,11 -3.4,0.4
        d -30,11 -3.4,0.4 -26,-16
        r -3.4,0.4 -26,-16 1.4,-18
        d 1.8,4.6 -3.4,0.4 1.4,-18
        r 1.8,4.6 1.4,-18 18,-18
        +
        w -2.6,5 1.4,9.4 3.8,4.4
        s -2.6,5 3.8,4.4 2.6,0.8
        w 1.4,9.4 3.6,8.8 3.8,4.4
        s 3.6,8.8 5.5,6.6 3.7,6
        o 2.6,7.4 1.7,1.7 0
        +
        w 1.5,6.2 1.6,7 2.1,7.6 2.6,7.8 3.1,7.6 3.5,7 3.6,6.2
        o 2.6,7.4 0,0 0
        """;

    /// <summary>Returns a pinwheel with one red blade.</summary>
    /// <param name="turn">Rotation in degrees, clockwise.</param>
    public static string Wheel(float turn)
    {
        const float length = 9.2f;
        var blades = Enumerable.Range(0, 4).SelectMany(blade =>
        {
            var angle = 62 + 90 * blade - turn;
            var (light, dark) = blade == 0 ? ('r', 'd') : ('w', 's');
            return new[] { $"{light} 0,0 {At(angle, 1)} {At(angle - 50, 0.64f)}", $"{dark} 0,0 {At(angle, 1)} {At(angle + 12, 0.6f)}" };
        });
        return string.Join('\n', blades) + """

            +
            w -2.8,0.1 0,2.7 2.8,0.1
            s -2.8,0.1 0,-2.5 2.8,0.1
            o -1.1,0.3 1.2,1.2 0
            o 1.1,0.3 1.2,1.2 0
            """;

        static string At(float angle, float share)
        {
            var (y, x) = MathF.SinCos(angle * Maths.Radians);
            return FormattableString.Invariant($"{length * share * x:0.##},{length * share * y:0.##}");
        }
    }

    /// <summary>Returns a form at another place, in another size, and turned about its origin.</summary>
    /// <param name="turn">Rotation in degrees, counterclockwise.</param>
    /// <param name="isMirrored">Whether left and right are exchanged before the rotation.</param>
    public static string Put(string form, float x, float y, float size = 1, float turn = 0, bool isMirrored = false)
    {
        var (sin, cos) = MathF.SinCos(turn * Maths.Radians);
        return string.Join('\n', form.Split('\n', StringSplitOptions.TrimEntries).Select(line => line.Split(' ')).Select(parts => parts[0] switch
        {
            "+" => "+",
            "o" => $"o {Move(parts[1])} {Grow(parts[2])} {Number(parts[3]) * (isMirrored ? -1 : 1) + turn:0.##}",
            _ => $"{parts[0]} {string.Join(' ', parts.Skip(1).Select(Move))}",
        }));

        string Move(string place)
        {
            var (right, up) = (size * Number(place[..place.IndexOf(',')]) * (isMirrored ? -1 : 1), size * Number(place[(place.IndexOf(',') + 1)..]));
            return FormattableString.Invariant($"{x + cos * right - sin * up:0.##},{y + sin * right + cos * up:0.##}");
        }

        string Grow(string hole) => string.Join(',', hole.Split(',').Select(side => (size * Number(side)).ToString("0.##", CultureInfo.InvariantCulture)));

        static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    }
}
