namespace Segno.Game;

/// <summary>The landscapes that the screens show in the background. Levels without a landscape of their own share <see cref="Plain"/>.</summary>
internal static class Lands
{
    private static readonly Land Plain = new(Peaks);

    private static readonly Dictionary<string, Land> All = new()
    {
        ["PlayerGudie"] = new(chain => { Peaks(chain); Firs(chain); }),
        ["Beginning"] = new(Peaks) { Light = 150 },
        ["Piano"] = new(Keys),
        ["Spring"] = new(chain => { Hills(chain); Flowers(chain); }) { Light = 130 },
        ["Autumn"] = new(chain => { Hills(chain); RoundTrees(chain); }) { Light = 140 },
        ["Despacito"] = new(Sea) { Light = 150 },
        ["Park"] = new(chain => { Hills(chain); Fair(chain); }) { Light = 130 },
        ["Crystal"] = new(Crystals),
        ["Desert"] = new(Dunes) { Light = 150 },
        ["Mountains"] = new(chain => { Peaks(chain); Firs(chain); }),
        ["TheWar"] = new(Towers),
        ["AllAboutUs"] = new(Valves),
        ["Race"] = new(City) { Light = 150 },
        ["Chaos"] = new(Cubes),
        ["China"] = new(chain => { Karst(chain); Pagodas(chain); }),
        ["Samurai"] = new(chain => { Peaks(chain); Gates(chain); }) { Light = 150, LightColor = Palette.Read("#E8382C") },
    };

    public static Land Of(string name) => All.GetValueOrDefault(name, Plain);

    private static void Peaks(Chain chain) => chain.Hills(150, static i => i % 2 == 0 ? 0.32f + 0.3f * FacetPainter.Grain(i) : 0.8f + 0.5f * FacetPainter.Grain(i));

    private static void Hills(Chain chain) => chain.Hills(110, static i => 0.5f + 0.16f * MathF.Sin(i * 0.55f) + 0.14f * MathF.Sin(i * 0.23f + 1));

    // A dune rises slowly on its left side and falls steeply on its right side.
    private static void Dunes(Chain chain) => chain.Hills(120, static i =>
    {
        var way = (i % 7 + 7) % 7 / 7f;
        return 0.3f + (0.34f + 0.2f * FacetPainter.Grain(i / 7)) * (way < 0.72f ? MathF.Pow(way / 0.72f, 1.4f) : MathF.Pow((1 - way) / 0.28f, 0.7f));
    });

    private static void Karst(Chain chain) => chain.Hills(74, static i =>
    {
        var column = MathF.Floor(i / 5f);
        var way = MathF.Sin((i / 5f - column) * MathF.PI);
        return 0.26f + (0.62f + 0.7f * FacetPainter.Grain((int)column)) * MathF.Sqrt(MathF.Max(way, 0));
    });

    private static void Sea(Chain chain)
    {
        chain.Hills(170, static i => 0.3f + 0.05f * FacetPainter.Grain(i));
        if (chain.Depth == 0)
        {
            chain.Along(760, 0.24f, (painter, _) =>
            {
                painter.Spike(new(-90, 0), 130, 130, 30);
                painter.Spike(new(80, 0), 190, 220, -40);
            });
            return;
        }

        chain.Along(620, 0.28f, static (painter, _) =>
        {
            painter.Shape(painter.Lit, new(4, 20), new(8, 190), new(84, 34));
            painter.Shape(painter.Shaded, new(-6, 22), new(-2, 156), new(-56, 30));
            painter.Shape(painter.Plain, new(-66, 16), new(88, 16), new(58, -12), new(-42, -12));
        });
        chain.Along(170, 0.12f, static (painter, i) => painter.Line(painter.Lit.WithAlpha(0.5f), new(0, 0), new(100 + 90 * FacetPainter.Grain(i), 0), 4));
    }

    private static void Firs(Chain chain)
    {
        if (chain.Depth > 0) chain.Along(150, 0.36f, static (painter, _) =>
        {
            painter.Spike(new(0, 0), 42, 100);
            painter.Spike(new(0, 46), 31, 88);
        });
    }

    private static void RoundTrees(Chain chain)
    {
        if (chain.Depth > 0) chain.Along(200, 0.5f, static (painter, _) =>
        {
            painter.Line(painter.Shaded, new(0, -40), new(0, 100), 16);
            painter.Disc(painter.Shaded, new(46, 120), 52, 7);
            painter.Disc(painter.Plain, new(-40, 130), 58, 7);
            painter.Disc(painter.Lit, new(0, 178), 62, 7);
        });
    }

    private static void Flowers(Chain chain)
    {
        // Flowers grow only on the nearest hills, because the menu shows the crowns of a level in front of the other hills.
        if (chain.Depth < 2) return;
        var petals = Color.Lerp(chain.Painter.Lit, chain.Look.Accent, 0.12f);
        chain.Along(430, 0.44f, (painter, i) =>
        {
            var head = new Vector2(0, 130 + 90 * FacetPainter.Grain(i));
            painter.Line(painter.Lit, new(0, -40), head, 9);
            for (var petal = 0; petal < 6; petal++) painter.Disc(petals, head + 32 * Around(petal, 6), 23, 6);
            painter.Disc(painter.Lit, head, 21, 8);
        });
    }

    private static void Fair(Chain chain)
    {
        if (chain.Depth == 0)
        {
            var cabins = Color.Lerp(chain.Painter.Lit, chain.Look.Accent, 0.4f);
            chain.Along(1150, 0.5f, (painter, _) =>
            {
                var hub = new Vector2(0, 220);
                painter.Line(painter.Lit, new(-90, -20), hub, 12);
                painter.Line(painter.Lit, new(90, -20), hub, 12);
                for (var i = 0; i < 12; i++)
                {
                    painter.Line(painter.Lit, hub + 190 * Around(i, 12), hub + 190 * Around(i + 1, 12), 11);
                    if (i % 2 == 0) painter.Line(painter.Lit, hub, hub + 190 * Around(i, 12), 5);
                    painter.Disc(cabins, hub + 190 * Around(i, 12) + new Vector2(0, -18), 19, 6);
                }
            });
            return;
        }

        chain.Along(360, 0.42f, static (painter, _) =>
        {
            painter.Shape(painter.Plain, new(-76, -30), new(-76, 60), new(76, 60), new(76, -30));
            painter.Shape(painter.Lit, new(-25, -30), new(-25, 60), new(25, 60), new(25, -30));
            painter.Spike(new(0, 62), 98, 92);
            painter.Shape(painter.Lit, new(0, 150), new(0, 190), new(36, 172));
        });
    }

    private static void Keys(Chain chain) =>
        chain.Blocks(96, static i => 0.42f + 0.3f * MathF.Sin(i * 0.5f) * MathF.Sin(i * 0.17f + 1) + 0.1f * FacetPainter.Grain(i), 1);

    private static void Cubes(Chain chain) => chain.Blocks(150, static i => 0.2f + 0.2f * MathF.Floor(4 * (FacetPainter.Grain(i) + 0.5f)), 1);

    private static void City(Chain chain)
    {
        chain.Blocks(120, static i => 0.6f + 0.9f * FacetPainter.Grain(i), 0.92f);
        var window = Color.Lerp(chain.Painter.Plain, chain.Look.Accent, 0.5f);
        chain.Along(60, 0.3f, (painter, i) =>
        {
            var foot = 60 * FacetPainter.Grain(i * 3);
            painter.Shape(window, new(0, foot), new(0, foot + 16), new(12, foot + 16), new(12, foot));
        });
    }

    private static void Towers(Chain chain)
    {
        chain.Blocks(190, static i => 0.26f + 0.12f * (i & 1), 1);
        chain.Along(430, 0.3f, static (painter, i) =>
        {
            var height = 170 + 90 * FacetPainter.Grain(i);
            painter.Block(default, 50, height);
            painter.Block(new(0, height + 34), 22, 36);
            painter.Block(new(-42, height + 12), 22, 36);
            painter.Block(new(42, height + 12), 22, 36);
            painter.Block(new(0, height - 8), 22, 36);
        });
    }

    private static void Valves(Chain chain)
    {
        chain.Blocks(170, static i => 0.2f + 0.12f * FacetPainter.Grain(i), 1);
        var glow = Color.Lerp(chain.Painter.Lit, chain.Look.Accent, 0.5f);
        chain.Along(330, 0.3f, (painter, i) =>
        {
            var height = 170 + 110 * FacetPainter.Grain(i);
            painter.Shape(painter.Plain, new(-60, 0), new(-60, height), new(-34, height + 46), new(34, height + 46), new(60, height), new(60, 0));
            painter.Shape(painter.Shaded, new(24, 0), new(24, height + 46), new(34, height + 46), new(60, height), new(60, 0));
            painter.Line(glow, new(-20, 30), new(-20, height * 0.85f), 13);
            painter.Line(glow, new(10, 30), new(10, height * 0.85f), 13);
            painter.Shape(painter.Shaded, new(-70, -30), new(-70, 22), new(70, 22), new(70, -30));
        });
    }

    private static void Crystals(Chain chain)
    {
        chain.Hills(130, static i => 0.24f + 0.14f * FacetPainter.Grain(i));
        chain.Along(210, 0.2f, static (painter, i) =>
        {
            var height = 210 + 150 * FacetPainter.Grain(i);
            painter.Spike(new(-52, 0), 34, height * 0.6f, -46);
            painter.Spike(new(54, 0), 36, height * 0.7f, 56);
            painter.Spike(default, 48, height, 70 * FacetPainter.Grain(i + 9));
        });
    }

    private static void Pagodas(Chain chain)
    {
        if (chain.Depth > 0) chain.Along(640, 0.5f, static (painter, _) =>
        {
            for (var floor = 0; floor < 3; floor++)
            {
                var (width, foot) = (84 - 19 * floor, 78 * floor - 30);
                painter.Shape(painter.Plain, new(-width * 0.6f, foot), new(-width * 0.6f, foot + 52), new(width * 0.6f, foot + 52), new(width * 0.6f, foot));
                painter.Shape(painter.Lit, new(-width - 16, foot + 50), new(-width * 0.5f, foot + 82), new(width * 0.5f, foot + 82), new(width + 16, foot + 50));
            }

            painter.Line(painter.Lit, new(0, 200), new(0, 262), 7);
        });
    }

    private static void Gates(Chain chain)
    {
        if (chain.Depth == 0) return;
        var color = Color.Lerp(chain.Painter.Shaded, chain.Look.Accent, 0.3f);
        chain.Along(760, 0.36f, (painter, _) =>
        {
            painter.Line(color, new(-74, -30), new(-62, 180), 17);
            painter.Line(color, new(74, -30), new(62, 180), 17);
            painter.Line(color, new(-88, 136), new(88, 136), 14);
            painter.Shape(color, new(-118, 204), new(-100, 176), new(100, 176), new(118, 204));
        });
    }

    private static Vector2 Around(int step, int steps)
    {
        var (sin, cos) = MathF.SinCos(step * MathF.Tau / steps);
        return new(sin, cos);
    }
}

/// <summary>Describes the landscape of a level. `Paint` paints one chain of hills.</summary>
internal sealed record Land(Action<Chain> Paint)
{
    /// <summary>The radius of the sun or the moon in units; 0 if there is none.</summary>
    public float Light { get; init; }

    /// <summary>The colour of the sun or the moon; null for the accent colour of the level.</summary>
    public Color? LightColor { get; init; }
}

/// <summary>
/// A chain of hills across the window. `Depth` is 0 for the farthest chain and 2 for the nearest. `Reach` is half of the chain's width in units.
/// </summary>
internal readonly record struct Chain(FacetPainter Painter, Palette Look, int Depth, float Reach, float Foot, float Height)
{
    // An offset for the numbers of hills and objects, so that the three chains do not look alike.
    private int Start => Depth * 41;

    /// <summary>
    /// Paints hills whose upper edge has a point about every `step` units. `heightAt` returns the height of a point as a share of the chain's height.
    /// </summary>
    public void Hills(float step, Func<int, float> heightAt)
    {
        var reach = (int)MathF.Ceiling(Reach / step) + 1;
        Span<Vector2> skyline = stackalloc Vector2[2 * reach + 1];
        for (var i = -reach; i <= reach; i++)
            skyline[i + reach] = new((i + 0.5f * FacetPainter.Grain(i + Start + 5)) * step, Foot + Height * heightAt(i + Start));
        Painter.Ridge(skyline, Foot);
    }

    /// <summary>Paints a row of isometric blocks, `step` units apart. `width` is the width of a block as a share of `step`.</summary>
    public void Blocks(float step, Func<int, float> heightAt, float width)
    {
        var reach = (int)MathF.Ceiling(Reach / step) + 1;
        for (var i = -reach; i <= reach; i++)
            Painter.Block(new(i * step, Foot - step / 4 * (i & 1)), step / 2 * width, Height * Math.Max(heightAt(i + Start), 0.08f));
    }

    /// <summary>
    /// Calls `paint` about every `step` units along the chain, with the number of the object to paint. `height` is the vertical position of the
    /// objects as a share of the chain's height. The nearer chains have no objects in the middle of the window, to leave room for texts.
    /// </summary>
    public void Along(float step, float height, Action<FacetPainter, int> paint)
    {
        const float free = 300;
        var size = 0.8f + 0.35f * Depth;
        var reach = (int)MathF.Ceiling(Reach / step) + 1;
        Painter.Alpha = Painter.ObjectAlpha;
        for (var i = -reach; i <= reach; i++)
        {
            var place = new Vector2((i + 0.36f + 0.5f * FacetPainter.Grain(i + Start)) * step, Foot + Height * height);
            if (Depth > 0 && Math.Abs(place.X) < free) continue;
            Painter.Origin = (place, size * (1 + 0.4f * FacetPainter.Grain(i + Start + 3)));
            paint(Painter, i + Start);
        }

        (Painter.Origin, Painter.Alpha) = ((default, 1), 1);
    }
}
