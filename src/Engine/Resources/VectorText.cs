using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Segno.Engine;

/// <summary>
/// The text of a vector picture, read before the library draws it: it takes a piece of the stack for each level of nesting, draws what is used
/// many times over as often as asked, and overlooks movements whose numbers stand without a gap.
/// </summary>
internal static partial class VectorText
{
    private const int MostLevels = 200;
    private const int MostParts = 50_000;

    private static readonly XmlReaderSettings Settings = new() { DtdProcessing = DtdProcessing.Parse, XmlResolver = null, MaxCharactersFromEntities = 100_000 };

    /// <summary>The text as the library understands it; a picture that it could not draw to an end is a <see cref="FormatException"/>.</summary>
    public static Stream Read(byte[] file)
    {
        using var reader = XmlReader.Create(new MemoryStream(file), Settings);
        var picture = XDocument.Load(reader);
        new PartCount(picture).Check();
        // A single one can take seconds and half a gigabyte.
        if (picture.Descendants().Any(static part => part.Name.LocalName == "filter")) throw new FormatException("it has filters");

        var isMended = false;
        foreach (var movement in picture.Descendants()
            .Attributes().Where(static attribute => attribute.Name.LocalName.EndsWith("ransform", StringComparison.Ordinal)))
        {
            var spaced = Joint().Replace(movement.Value, " ");
            if (spaced == movement.Value) continue;
            movement.Value = spaced;
            isMended = true;
        }

        if (!isMended) return new MemoryStream(file);
        var text = new MemoryStream();
        picture.Save(text);
        text.Position = 0;
        return text;
    }

    // Where the next number begins by its sign, or by a second point.
    [GeneratedRegex(@"(?<=[\d.])(?=[+-])|(?<=\.\d+)(?=\.)")]
    private static partial Regex Joint();

    /// <summary>The number of shapes to draw, with all that is used again counted again.</summary>
    private sealed class PartCount(XDocument picture)
    {
        private readonly Dictionary<string, XElement> named = picture.Descendants().Where(static part => part.Attribute("id") is not null)
            .DistinctBy(static part => part.Attribute("id")!.Value).ToDictionary(static part => part.Attribute("id")!.Value);

        private readonly Dictionary<XElement, (long Parts, int Levels)> known = [];
        private readonly HashSet<XElement> open = [];

        public void Check()
        {
            if (Of(picture.Root!, 0).Parts > MostParts) throw new FormatException($"it shows more than {MostParts} parts");
        }

        private (long Parts, int Levels) Of(XElement part, int above)
        {
            if (known.TryGetValue(part, out var sum)) return sum;
            if (!open.Add(part)) throw new FormatException("its parts use each other in a circle");
            sum = (1, 0);
            foreach (var child in part.Elements()) Add(child);
            var link = part.Name.LocalName == "use" ? part.Attributes().FirstOrDefault(static attribute => attribute.Name.LocalName == "href")?.Value : null;
            if (link is ['#', .. var name] && named.TryGetValue(name, out var used)) Add(used);
            open.Remove(part);
            sum.Levels++;
            return known[part] = sum;

            void Add(XElement other)
            {
                var (parts, levels) = above < MostLevels ? Of(other, above + 1) : (0, MostLevels);
                if (above + levels >= MostLevels) throw new FormatException($"its parts are nested more than {MostLevels} deep");
                sum = (Math.Min(sum.Parts + parts, int.MaxValue), Math.Max(sum.Levels, levels));
            }
        }
    }
}
