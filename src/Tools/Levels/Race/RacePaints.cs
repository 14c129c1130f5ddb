using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the motorway level, and their colours in each phrase of the song.</summary>
internal sealed class RacePaints : Paints
{
    // The colours of each phrase of the song. `Look` contains those of the air, the path, the ground and the accent. `Glow` and `High` are the lower and
    // upper colours of the sky, and `Rise` moves them up.
    private static readonly (string Look, string Glow, string High, float Rise)[] Hours =
    [
        ("0A3440 14B878 103848 B0FFD0", "18B894", "0A2A48", 0),
        ("20124C CC3C9C 2A1E54 FF5AA8", "C03CB0", "1C1054", 0.11f),
        ("3C1458 F07A28 341A58 FFC05A", "FF7A4C", "3A1468", 0),
        ("1E0C50 4A64E8 1C1250 6CF0FF", "E840B0", "2A0C6C", 0.15f),
        ("0C2A66 20A8DC 0E2454 C8F4FF", "2C6CC0", "08123C", 0.08f),
        ("2C1250 F04490 3A1E5C FF6ACC", "FF5C94", "3A1468", 0.07f),
        ("34185C DC4898 42266A FF9AD0", "FF9480", "6A2C88", 0.07f),
    ];

    // Share of an object's colour in its reflection. The rest is the colour of the air.
    private const float Shine = 0.24f;

    private readonly Dictionary<Material, Material> reflections = [];

    public RacePaints()
    {
        Pools = [.. new[] { 0.16f, 0.36f }.Select((share, step) => Light($"Pool {step}", look => Color.Lerp(look.Ground * 0.75f, Read("E04CE0"), share)))];
        Rail = Light("Rail", static look => Color.Lerp(look.Path, look.Accent, 0.75f));
        Trace = Light("Trace", static look => look.Accent);
        Mark = Light("Marks", static look => Color.Lerp(look.Ground, new(0.75f, 0.8f, 1), 0.22f));
        Grid = Light("Grid", static look => Color.Lerp(look.Ground, Read("F040C0"), 0.42f));
        Deck = Light("Deck", static look => look.Ground * 0.75f);
        Quay = Light("Quay", static look => look.Air);
        Tile = Light("Tiles", static look => Color.Lerp(look.Ground, Read("C838E0"), 0.25f));
        Struck = Light("Struck tiles", static look => Color.Lerp(look.Ground, Read("F040C0"), 0.6f));
        Panel = Light("Panels", static _ => Color.Lerp(Read("140838"), Read("C838E0"), 0.3f));
        Mast = Own("Mast", static look => Color.Lerp(look.Air, look.Accent, 0.5f));
        Vault = Light("Vault", static _ => Read("140838"));
        Cable = Light("Cable", static look => Color.Lerp(look.Air, look.Accent, 0.2f));
        Puddle = Light("Puddles", static look => Color.Lerp(look.Ground, Color.Lerp(look.Air, look.Path, 0.7f), 0.3f));
        Street = Light("Streets", static look => Color.Lerp(look.Ground, Read("FFB060"), 0.4f));
        Roof = Own("Roofs", static look => Color.Lerp(look.Ground, look.Air, 0.5f) * 1.15f);
        Steel = Own("Steel", static look => look.Ground * 1.1f);
        Walls = Own("Walls", static look => Color.Lerp(look.Ground, look.Air, 0.4f));
        Tail = Light("Tail lights", static _ => Read("FF2438"));
        Head = Light("Head lights", static _ => Read("FFF4D8"));
        Lamp = Light("Street lamps", static _ => Read("FFC078"));
        Windows =
        [
            Light("Warm windows", static look => Color.Lerp(Read("FFC878"), look.Air, 0.3f)),
            Light("Cold windows", static look => Color.Lerp(Read("78C8FF"), look.Air, 0.4f)),
            Light("Late windows", static look => Color.Lerp(look.Accent, look.Air, 0.35f))
        ];
        Bodies = [Own("Night blue", static _ => Read("2A3C7C")), Own("Wine", static _ => Read("7C2048")), Own("Silver", static _ => Read("6C7490"))];
        Tubes =
        [
            Light("Pink tubes", static _ => Read("FF4FA0")),
            Light("Blue tubes", static _ => Read("48D8FF")),
            Light("Yellow tubes", static _ => Read("FFC84A"))
        ];
        FarTubes = [.. Tubes.Select(static tube => new Material(Shaders.Far, "Far " + tube.Name))];
        WetTubes = [.. Tubes.Select(static tube => new Material(Shaders.Far, tube.Name + " in the wet road"))];
        Speed = new(Shaders.Sprite, "Speed");
        Taxi = Own("Taxi", static _ => Read("F4F6FF"));
        Racers =
        [
            Taxi,
            Own("Red racer", static _ => Read("E8283C")),
            Own("Yellow racer", static _ => Read("F2A81C")),
            Own("Blue racer", static _ => Read("1CA4E8"))
        ];
        Rival = Own("Rival", static _ => Read("A4F42C"));
        Parked = Own("Parked taxi", static _ => Read("3C2A86"));
        Goal = [.. Enumerable.Range(0, 7).Select(stripe => Light($"Goal {stripe}", _ => Color.Lerp(Read("FF3C88"), Read("FFE070"), stripe / 6f)))];
        Chalk = Light("Chalk", static _ => Read("F0F4FF"));
        Crowd = [Light("Crowd 1", static _ => Read("FFD890")), Light("Crowd 2", static _ => Read("FF7A90")), Light("Crowd 3", static _ => Read("90F0E0"))];
        Glass = Own("Glass", static _ => Read("10142C"));
        Haze = Daybreak.Melting("Haze", -0.42f, -0.27f);
        Sky = Daybreak.Melting("Sky", -0.27f, 0);
        Skyline = Daybreak.Melting("Skyline", -0.36f, -0.16f);
        Sun = Daybreak.Melting("Sun", -0.26f, -0.05f);
        SunBelow = Daybreak.Melting("Sun in the wet", -0.52f, -0.29f);
        Moon = Daybreak.Melting("Moon", -0.3f, -0.05f);
        MoonBelow = Daybreak.Melting("Moon in the water", -0.5f, -0.29f);
        Ray = Daybreak.Melting("Rays", -0.29f, 0.1f);
        Halo = new(Shaders.ParticleAdditive, "Halo");
        Snail = new(Round("Skin", "7A58C8", "E2CCFF"), Round("Eye white", "C4B4F0", "FFFFFF"), Round("Blush", "D06CC8", "FF9CDC"), FarDark, FarChalk);
        DimSkin = Round("Dim skin", "3C2478", "9474D0");
        Coils = [Round("Outer coil", "E07838", "FFE478"), Round("Middle coil", "D84C60", "FFB060"), Round("Inner coil", "A8288C", "FF7C98")];
        Hill = [Round("Outer hill", "10605C", "28B48C"), Round("Middle hill", "0E4C50", "1C9880"), Round("Inner hill", "0C4048", "168070")];
    }

    /// <summary>The shining edges of the path, and other bright lines.</summary>
    public Material Rail { get; }

    /// <summary>The lights that lead the ride through the traffic (`Trace`), and dim shapes such as road markings (`Mark`).</summary>
    public Material Trace { get; }
    public Material Mark { get; }

    /// <summary>The grid of lines on the road during the ride.</summary>
    public Material Grid { get; }

    /// <summary>The lit fields of the grid on the road (`Grid`).</summary>
    public Material Tile { get; }

    /// <summary>The light of a field of the grid that a car passes on the beat.</summary>
    public Material Struck { get; }

    /// <summary>The lit panels on the walls of the canyon.</summary>
    public Material Panel { get; }

    /// <summary>Dark surfaces, such as the deck of the bridge and the roads with the rivers of light.</summary>
    public Material Deck { get; }

    /// <summary>The light of the lamps on the bridge: its edge, and its brighter middle.</summary>
    public IReadOnlyList<Material> Pools { get; }

    /// <summary>The land at both ends of the bridge.</summary>
    public Material Quay { get; }

    /// <summary>The masts that carry the bridge (`Mast`), and the cables between them and the road (`Cable`).</summary>
    public Material Mast { get; }
    public Material Cable { get; }

    /// <summary>Very dark objects, such as the walls of the canyon and the palms.</summary>
    public Material Vault { get; }

    public Material Puddle { get; }

    /// <summary>Lit streets, seen from high above.</summary>
    public Material Street { get; }

    /// <summary>Houses, seen from high above.</summary>
    public Material Roof { get; }

    public Material Steel { get; }
    public Material Walls { get; }
    public Material Tail { get; }
    public Material Head { get; }
    public Material Lamp { get; }
    public Material[] Windows { get; }
    public Material[] Bodies { get; }

    /// <summary>The cars that carry the line, and some racers.</summary>
    public Material Taxi { get; }

    /// <summary>The cars of the ride while they do not carry the line.</summary>
    public Material Parked { get; }
    public Material[] Racers { get; }

    /// <summary>The rival's car.</summary>
    public Material Rival { get; }
    public Material Glass { get; }

    /// <summary>Red parts, such as the tail lights of the cars that carry the line, and the lamps of the starting gate before they turn green.</summary>
    public Material StartLamp { get; } = new(Shaders.Unlit, "Start lamp") { Color = Read("FF2438") };

    /// <summary>The stripes of the sun at the finish, from the road upwards.</summary>
    public Material[] Goal { get; }

    /// <summary>White parts, such as the starting line (`Chalk`), and the spectators (`Crowd`).</summary>
    public Material Chalk { get; }
    public Material[] Crowd { get; }

    /// <summary>Road markings that stream past at the end.</summary>
    public Material Speed { get; }

    /// <summary>Neon light: pink, blue and yellow.</summary>
    public Material[] Tubes { get; }

    /// <summary>Distant neon light in pink, blue and yellow, which haze does not hide.</summary>
    public Material[] FarTubes { get; }

    /// <summary>Neon tubes that are switched off.</summary>
    public Material DarkTube { get; } = new(Shaders.Far, "Dark tube") { Color = Read("5A2C80") };

    /// <summary>The reflection of the neon signs in the road.</summary>
    public Material[] WetTubes { get; }

    /// <summary>The light parts (`FarChalk`) and the dark parts (`FarDark`) of the numbers and the flag in front of the sun.</summary>
    public Material FarChalk { get; } = new(Shaders.Far, "Far chalk") { Color = Read("FFF8F0") };
    public Material FarDark { get; } = new(Shaders.Far, "Far dark") { Color = Read("200C44") };

    /// <summary>The lower sky, from the road up to the glow over the town (`Haze`), and the upper one, from there into the night (`Sky`).</summary>
    public Material Haze { get; }
    public Material Sky { get; }

    /// <summary>The spiral on the moon.</summary>
    public Material MoonDark { get; } = new(Shaders.Far, "Moon dark") { Color = Read("2C68B8") };

    /// <summary>Houses in front of the glow over the town.</summary>
    public Material Skyline { get; }
    public Material Sun { get; }
    public Material SunBelow { get; }
    public Material Moon { get; }
    public Material MoonBelow { get; }

    /// <summary>The searchlights, and the rays in the sky during the ride.</summary>
    public Material Ray { get; }

    /// <summary>Soft light around lamps and on the road. Each light sets its own colour.</summary>
    public Material Halo { get; }

    public SnailPaints Snail { get; }

    /// <summary>The snail's skin where it must not outshine the path.</summary>
    public Material DimSkin { get; }

    /// <summary>The coils of the snail's shell, from the outer one to the inner one: on the road (`Coils`), and as a hill behind the start (`Hill`).</summary>
    public Material[] Coils { get; }
    public Material[] Hill { get; }

    /// <summary>The colours of each phrase. Read this only after all reflections are made, because it includes their materials.</summary>
    public IReadOnlyList<ColorSet> Phrases => [.. Hours.Select((hour, i) => Dress(hour.Look, Read(hour.Glow), Read(hour.High), hour.Rise, i + 1))];

    /// <summary>The colours of the second half of phrase 2, with a golden glow over the town. Read this after all reflections are made.</summary>
    public ColorSet GoldenHour => Dress("5A1030 EC3A4C 3C1030 FFB84C", Read("FFA03C"), Read("7A1440"), 0.11f, 2,
        (Puddle, "7A2838"), (Mark, "E08850"));

    /// <summary>The golden colours in which the car drives through the snail's shell. Read this after all reflections are made.</summary>
    public ColorSet Gold => Dress("6A2430 FF8A2C 7A2C30 FFF0A0", Read("FFC050"), Read("D8485C"), 0.15f, 4,
        (Tile, "B04C38"), (Struck, "FFB048"), (Grid, "FFA040"), (Walls, "5C1C34"));

    /// <summary>The colours of the finish, where the camera is so low that the horizon is high. Read this after all reflections are made.</summary>
    public ColorSet Finish => Dress(Hours[^1].Look, Read(Hours[^1].Glow), Read(Hours[^1].High), 0.2f, Hours.Length);

    /// <summary>Returns the material for reflections of `material` in the wet road.</summary>
    public Material Reflection(Material material)
    {
        if (!reflections.TryGetValue(material, out var reflection)) reflections[material] = reflection = new(material.Shader, material.Name + " in the wet");
        return reflection;
    }

    // Returns a material for the snail. Its colour changes from `low` on the lower side to `high` on the upper side, and haze does not hide it.
    private static Material Round(string name, string low, string high)
    {
        var material = new Material(Shaders.FarSolid, name) { Color = Read(low) };
        material.SetColor("_TopColor", Read(high));
        return material;
    }

    private Material Light(string name, Func<FourColors, Color> follow)
    {
        var material = Own(name, follow);
        material.Shader = Shaders.Unlit;
        return material;
    }

    private ColorSet Dress(string look, Color glow, Color high, float rise, int phrase, params ReadOnlySpan<(Material Material, string Color)> others)
    {
        var hasMoon = phrase == 5;
        var mist = look.Split(' ')[0];
        var (air, set) = (FourColors.Read(look).Air, phrase switch
        {
            // Hides the tarmac of phrase 3, which the player must not see yet.
            1 or 2 => Look(look, [(Deck, mist), .. others]),
            // During the ride the traffic and the town are darker.
            4 => Look(look, [(Bodies[0], "1C1C54"), (Bodies[1], "3A124C"), (Bodies[2], "302C60"), (Rival, "4C8028"), (Tail, "9C1C4C"), (Head, "8C78B0"),
                (Lamp, "8C4C90"), (Windows[0], "5C3478"), (Windows[1], "34408C"), (Windows[2], "4C2C80"), (Walls, "180C44"), (Mast, "2C0E5C"), .. others]),
            // The masts are white in the moonlight.
            5 => Look(look, (Quay, "0A1C44"), (Mast, "E4F2FF"), (Cable, "A4E0F8"), (Grid, "0A1C44")),
            _ => Look(look),
        });
        var colors = set.matColors.ToDictionary(static paint => paint.Mat!, static paint => paint.Col);
        set.matColors = [.. set.matColors,
            .. new[]
            {
                Moods.Paint(Haze, air, glow),
                Moods.Paint(Sky, glow, high),
                Moods.Paint(Skyline, Color.Lerp(air, glow, 0.3f), Color.Lerp(air, high, 0.5f)),
                Moods.Paint(Moon, Read("9CD0FF"), Color.White),
                Moods.Paint(MoonBelow, air, hasMoon ? Color.Lerp(air, Read("C8E8FF"), 0.42f) : air)
            }.Select(paint => Lift(paint, rise)),
            // At the finish, the road is too bright for a reflection of the sun.
            Moods.Paint(SunBelow, air, Color.Lerp(air, Read("FF5088"), phrase < Hours.Length ? 0.8f : 0)),
            Moods.Paint(Ray, glow, Color.Lerp(high, glow, 0.28f)),
            Moods.Paint(Sun, Read("FF3C88"), Read("FFE070")),
            .. FarTubes.Zip(Tubes, (far, tube) => Moods.Paint(far, colors[tube])),
            .. WetTubes.Zip(Tubes, (wet, tube) => Moods.Paint(wet, Color.Lerp(air, colors[tube], 0.3f))),
            .. reflections.Select(pair => Moods.Paint(pair.Value, Color.Lerp(air, colors.GetValueOrDefault(pair.Key, pair.Key.Color), Shine)))];
        return set;
    }

    private static ColorSet.MatColor Lift(ColorSet.MatColor paint, float rise)
    {
        return paint with { materialProperties = [.. paint.materialProperties!, Edge("_Low"), Edge("_High")] };

        ColorSet.MaterialProperty Edge(string name) =>
            new() { propertyName = name, type = ColorSet.MaterialPropertyType.FLOAT, floatValue = paint.Mat!.GetFloat(name) + rise };
    }

    private static Color Read(string color) => Palette.Read("#" + color);
}
