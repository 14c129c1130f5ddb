using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the amplifier level, and their colours.</summary>
internal sealed class AllAboutUsPaints : Paints
{
    // For each phrase: the colours of fog, path, ground and accent, then of the top of the back wall and of the gauge faces.
    private static readonly (string Look, string Top, string Face)[] Heats =
    [
        ("4680A0 EC8C40 16384A FFC060", "102634", "C8BE98"),
        ("70406C E88A3C 2A1840 FFB848", "1A0E2C", "D8BE8C"),
        ("3C7C5C E08A3C 164030 FFB848", "102C20", "E8DCA4"),
        ("C04444 F88A58 661C30 FFB870", "4A1020", "B07860"),
        ("3C4488 F0944C 181C46 FFC878", "10123A", "E8D8B8"),
        ("F49A58 F8903C 4E1E4C FFE090", "7A2A58", "FFF0C4"),
        ("FFB45C F07A30 6A2440 FFE8A8", "B03C4C", "FFF6D8"),
    ];

    private readonly Material face;

    /// <summary>The colours of the second half of phrase 4.</summary>
    public ColorSet Party => Dress("A04CB4 FF9C58 401458 FFC870", "2A0A44", "8A5A80");

    /// <summary>The dark colours of the second half of phrase 6.</summary>
    public ColorSet Blackout => Dress("3C4C9C FF9A48 17123C FFD880", "0E0C2C", "FFE9B0");

    public AllAboutUsPaints()
    {
        // Metal is a light grey with a tint of the ground, so that only the path is orange.
        var steel = Own("Steel", static look => Color.Lerp(look.Ground, Color.White, 0.42f));
        var casing = Own("Bakelite", static look => Color.Lerp(look.Ground, look.Path, 0.22f));
        face = Light("Gauge");
        Parts = new(casing, steel, Own("Cold glass", static look => Color.Lerp(look.Ground, look.Air, 0.4f)),
            Light("Warm glass", "FFD23C"), Light("White heat", "FFF2C0"), face,
            Own("Print", static look => look.Ground * 0.5f), Light("Alarm", "F0442C"), new(Shaders.ParticleAdditive, "Glow")) { Glow = new(1, 0.8f, 0.3f, 0.45f) };
        Current = Light("Current", "FFD070");
        Wire = Own("Wire", static look => Color.Lerp(look.Ground, look.Path, 0.4f));
        Embers = [Light("Dark ember", "6A2410"), Light("Ember", "A83E14"), Light("Bright ember", "E2681C")];
        Plinth = Light("Plinth", "3A2028");
        Shell = Flat("Shell", static _ => Palette.Read("#3A1A16"));
        Label = Flat("Label", static look => Color.Lerp(look.Accent, Color.White, 0.6f));
        Brick = Flat("Parts of the flat cassette", static _ => Palette.Read("#7A2A22"));
        Stripe = Flat("Stripe", static look => Color.Lerp(look.Path, Palette.Read("#C83020"), 0.4f));
        Vinyl = Flat("Vinyl", static look => look.Ground * 0.55f);
        Sheens = [.. new[] { 0.07f, 0.14f, 0.21f }.Select(share => Flat($"Light on the record {share}", look => Color.Lerp(look.Ground * 0.55f, look.Air, share)))];
        Groove = Flat("Grooves", static look => Color.Lerp(look.Ground, look.Air, 0.35f));
        Wine = Flat("Label of the record", static _ => Palette.Read("#8C1A48"));
        Tongue = Flat("Tongue", static _ => Palette.Read("#8E1F3C"));
        Rose = Flat("Print of the record", static _ => Palette.Read("#B8507C"));
        Spot = Own("Spotlight", static look => Color.Lerp(look.Path, look.Accent, 0.4f) * 0.42f, Shaders.ParticleAdditive);
        Beam = Far("Beam", static look => Color.Lerp(look.Air, look.Accent, 0.3f));
        Sun = Far("Golden record", static look => Color.Lerp(look.Air, look.Accent, 0.5f));
        SunRim = Far("Rim of the golden record", static look => Color.Lerp(look.Air, look.Accent, 0.78f));
        SunGroove = Far("Grooves of the golden record", static look => Color.Lerp(look.Air, look.Accent, 0.38f));
        SunShines = [.. new[] { 0.58f, 0.66f, 0.76f }.Select(share => Far($"Light on the golden record {share}", look => Color.Lerp(look.Air, look.Accent, share)))];
        Can = Own("Can", static look => Color.Lerp(look.Ground, look.Air, 0.45f));
    }

    /// <summary>The materials of the amplifier's parts.</summary>
    public AmplifierPaints Parts { get; }

    /// <summary>The lights on the path, the wires, the chips and the record (`Current`), and the wires themselves (`Wire`).</summary>
    public Material Current { get; }
    public Material Wire { get; }

    /// <summary>Three colours of glowing parts, from dark to bright.</summary>
    public Material[] Embers { get; }

    /// <summary>The case of the cassette and the tape on the ground (`Shell`), and the label of the cassette (`Label`).</summary>
    public Material Shell { get; }
    public Material Label { get; }

    /// <summary>The coloured parts of the walking cassette (`Stripe`) and of the one on the ground (`Brick`).</summary>
    public Material Stripe { get; }
    public Material Brick { get; }

    /// <summary>The body of the record player.</summary>
    public Material Plinth { get; }

    /// <summary>
    /// The record (`Vinyl`) with its reflections (`Sheens`), its grooves (`Groove`) and its label (`Wine`, `Rose`). The robot's mouth has a `Tongue`. Loudspeakers and tall valves use
    /// `Can`.
    /// </summary>
    public Material Vinyl { get; }
    public Material[] Sheens { get; }
    public Material Groove { get; }
    public Material Wine { get; }
    public Material Rose { get; }
    public Material Tongue { get; }
    public Material Can { get; }

    /// <summary>The golden record on the back wall (`Sun`) with its rim, its grooves and its reflections, from dark to bright.</summary>
    public Material Sun { get; }
    public Material SunRim { get; }
    public Material SunGroove { get; }
    public Material[] SunShines { get; }

    /// <summary>The spotlight that follows the line (`Spot`), and the rings of light below a heavy step (`Wave`).</summary>
    public Material Spot { get; }
    public Material Wave { get; } = new(Shaders.ParticleAdditive, "Wave") { Color = Palette.Read("#7A5030") };

    /// <summary>The beams of the searchlights behind the robot.</summary>
    public Material Beam { get; }

    /// <summary>The bars on the back wall, which rise with the notes (`Bars`), and the wall itself (`BackWall`).</summary>
    public Material Bars { get; } = new(Shaders.Far, "Bars");
    public Material BackWall { get; } = Daybreak.Sky("Back wall", 0.12f);

    /// <summary>The waveform that is printed on the tape.</summary>
    public Material Print { get; } = new(Shaders.Sprite, "Sound on the tape") { Color = Palette.Read("#FFC878") };

    public IReadOnlyList<ColorSet> Phrases => [.. Heats.Select(heat => Dress(heat.Look, heat.Top, heat.Face))];

    private static Material Light(string name, string color = "FFFFFF") => new(Shaders.Unlit, name) { Color = Palette.Read("#" + color) };

    private Material Flat(string name, Func<FourColors, Color> follow)
    {
        var material = Own(name, follow);
        material.Shader = Shaders.Unlit;
        return material;
    }

    private Material Far(string name, Func<FourColors, Color> follow)
    {
        var material = Own(name, follow);
        material.Shader = Shaders.Far;
        return material;
    }

    private ColorSet Dress(string colors, string top, string lit)
    {
        var (four, look) = (FourColors.Read(colors), Look(colors));
        look.matColors = [.. look.matColors, Moods.Paint(BackWall, four.Air, Palette.Read("#" + top)),
            Moods.Paint(Bars, Color.Lerp(Palette.Read("#" + top), four.Accent, 0.5f)), Moods.Paint(face, Palette.Read("#" + lit))];
        look.headColorParams2D =
        [
            new() { colorType = ColorType.BACKGROUND, color = four.Ground },
            new() { colorType = ColorType.HEAD, color = four.Accent },
            new() { colorType = ColorType.SHADOW, color = four.Path }
        ];
        return look;
    }
}
