using Segno.Engine;
using Segno.Game;

namespace Segno.Tools;

/// <summary>The materials of the amplifier level, and their colours.</summary>
internal sealed class AllAboutUsPaints : Paints
{
    // For each phrase: the colours of fog, path, ground and accent, then of the top of the back wall.
    private static readonly (string Look, string Top)[] Heats =
    [
        ("9CD8C8 E8743C 1C6470 FFE08C", "3C94A0"),
        ("70406C E88A3C 2A1840 FFB848", "1A0E2C"),
        ("B8D878 E8783C 1E6048 FFE488", "489C6C"),
        ("FF9468 F89C34 902040 FFF0B0", "D83C44"),
        ("3C4488 F0944C 181C46 FFC878", "10123A"),
        ("FFCC80 F4803C 803058 FFF0B0", "F08460"),
        ("FFF0B4 F07C3C 14646C FFF0A8", "78CCC0"),
    ];

    /// <summary>The colours of the second half of phrase 4.</summary>
    public ColorSet Party => Dress("F07CB0 F89840 501C74 FFE090", "7C2C98");

    /// <summary>The dark colours of the second half of phrase 6.</summary>
    public ColorSet Blackout => Dress("3C4C9C FF9A48 17123C FFD880", "0E0C2C");

    public AllAboutUsPaints()
    {
        // Metal is a light grey with a tint of the ground, so that only the path is orange.
        var steel = Own("Steel", static look => Color.Lerp(look.Ground, Color.White, 0.42f));
        var casing = Own("Bakelite", static look => Color.Lerp(look.Ground, look.Path, 0.22f));
        Parts = new(casing, steel, Own("Cold glass", static look => Color.Lerp(look.Ground, look.Air, 0.4f)),
            Light("Warm glass", "FFD23C"), Light("White heat", "FFF2C0"), Light("Face", "FFF6D8"),
            Own("Print", static look => look.Ground * 0.5f), Light("Alarm", "F0442C"), new(Shaders.ParticleAdditive, "Glow")) { Glow = new(1, 0.8f, 0.3f, 0.45f) };
        Robot = Parts with { Case = Own("Robot's head", static _ => Palette.Read("#5C2038")), Metal = Own("Robot's body", static _ => Palette.Read("#A898B4")) };
        Current = Light("Current", "FFD070");
        Wire = Own("Wire", static look => Color.Lerp(look.Ground, look.Path, 0.4f));
        Embers = [Light("Dark ember", "6A2410"), Light("Ember", "A83E14"), Light("Bright ember", "E2681C")];
        Plinth = Light("Plinth", "1E7480");
        Shell = Flat("Shell", static _ => Palette.Read("#3A1A16"));
        Ribbon = Flat("Ribbon", static look => look.Path);
        Label = Flat("Label", static look => Color.Lerp(look.Accent, Color.White, 0.6f));
        Stripe = Flat("Stripe", static look => Color.Lerp(look.Path, Palette.Read("#C83020"), 0.4f));
        Vinyl = Flat("Vinyl", static look => look.Ground * 0.55f);
        Sheens = [.. new[] { 0.07f, 0.14f, 0.21f }.Select(share => Flat($"Light on the record {share}", look => Color.Lerp(look.Ground * 0.55f, look.Air, share)))];
        Groove = Flat("Grooves", static look => Color.Lerp(look.Ground, look.Air, 0.35f));
        Wine = Flat("Label of the record", static _ => Palette.Read("#8C1A48"));
        Rose = Flat("Print of the record", static _ => Palette.Read("#B8507C"));
        Spot = Own("Spotlight", static look => Color.Lerp(look.Path, look.Accent, 0.4f) * 0.42f, Shaders.ParticleAdditive);
        Beam = Far("Beam", static look => Color.Lerp(look.Air, look.Accent, 0.3f));
        Piano = Own("Piano", static _ => Palette.Read("#2F7FE0"));
        PianoEdge = Own("Edge of the piano", static _ => Palette.Read("#1C4C9C"));
        Horn = Own("Horn", static _ => Palette.Read("#FFC62E"));
        HornEdge = Own("Edge of the horn", static _ => Palette.Read("#D88A14"));
        Ivory = Own("Ivory", static _ => Palette.Read("#FFF0D8"));
        GroundKey = Own("Key on the ground", static look => Color.Lerp(look.Ground, Color.White, 0.5f));
        (PianoVoice, HornVoice) = (Own("Voice of the piano", static _ => Palette.Read("#7CD0FF")), Own("Voice of the horn", static _ => Palette.Read("#FFE27A")));
        Throat = Own("Throat", static _ => Palette.Read("#2A1020"));
        Can = Own("Can", static look => Color.Lerp(look.Ground, look.Air, 0.45f));
    }

    /// <summary>The materials of the amplifier's parts.</summary>
    public AmplifierPaints Parts { get; }

    /// <summary>The materials of the large robot.</summary>
    public AmplifierPaints Robot { get; }

    /// <summary>The lights on the path, the wires, the chips and the record (`Current`), and the wires themselves (`Wire`).</summary>
    public Material Current { get; }
    public Material Wire { get; }

    /// <summary>Three colours of glowing parts, from dark to bright.</summary>
    public Material[] Embers { get; }

    /// <summary>The case of the cassette and the tape on the ground (`Shell`), and the label of the cassette (`Label`).</summary>
    public Material Shell { get; }
    public Material Label { get; }

    /// <summary>The stripe along the tape on the ground (`Ribbon`), and the coloured parts of the cassette (`Stripe`).</summary>
    public Material Ribbon { get; }
    public Material Stripe { get; }

    /// <summary>The body of the record player.</summary>
    public Material Plinth { get; }

    /// <summary>
    /// The record (`Vinyl`) with its reflections (`Sheens`), its grooves (`Groove`) and its label (`Wine`, `Rose`). Loudspeakers and tall valves use
    /// `Can`.
    /// </summary>
    public Material Vinyl { get; }
    public Material[] Sheens { get; }
    public Material Groove { get; }
    public Material Wine { get; }
    public Material Rose { get; }
    public Material Can { get; }

    /// <summary>The two singers, and the dark parts of their faces (`Throat`).</summary>
    public Material Piano { get; }
    public Material PianoEdge { get; }
    public Material Horn { get; }
    public Material HornEdge { get; }
    public Material Throat { get; }

    /// <summary>The keys that the piano spits out (`Ivory`), the keys that the line crosses (`GroundKey`), and the beams of the two voices.</summary>
    public Material Ivory { get; }
    public Material GroundKey { get; }
    public Material PianoVoice { get; }
    public Material HornVoice { get; }

    /// <summary>The spotlight that follows the line, and the rings of light.</summary>
    public Material Spot { get; }

    /// <summary>The beams of the searchlights behind the robot.</summary>
    public Material Beam { get; }

    /// <summary>The bars on the back wall, which rise with the notes (`Bars`), and the wall itself (`BackWall`).</summary>
    public Material Bars { get; } = new(Shaders.Far, "Bars");
    public Material BackWall { get; } = Daybreak.Sky("Back wall", 0.12f);

    public IReadOnlyList<ColorSet> Phrases => [.. Heats.Select(heat => Dress(heat.Look, heat.Top))];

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

    private ColorSet Dress(string colors, string top)
    {
        var (four, look) = (FourColors.Read(colors), Look(colors));
        look.matColors = [.. look.matColors, Moods.Paint(BackWall, four.Air, Palette.Read("#" + top)),
            Moods.Paint(Bars, Color.Lerp(Palette.Read("#" + top), four.Accent, 0.5f))];
        look.headColorParams2D =
        [
            new() { colorType = ColorType.BACKGROUND, color = four.Ground },
            new() { colorType = ColorType.HEAD, color = four.Accent },
            new() { colorType = ColorType.SHADOW, color = four.Path }
        ];
        return look;
    }
}
