using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;

namespace Segno.Engine;

/// <summary>
/// Checks and corrects the text of an SVG picture before a library draws it. The library needs stack space for each level of nesting, draws repeated
/// parts without a limit, and misreads numbers without a space between them.
/// </summary>
internal static partial class VectorText
{
    private const int MaxLevels = 200;
    private const int MaxParts = 50_000;

    private static readonly XmlReaderSettings Settings = new() { DtdProcessing = DtdProcessing.Parse, XmlResolver = null, MaxCharactersFromEntities = 100_000 };

    /// <summary>Returns the corrected text. Throws an exception if the library could not draw the picture safely.</summary>
    public static Stream Read(byte[] file)
    {
        using var reader = XmlReader.Create(new MemoryStream(file), Settings);
        var picture = XDocument.Load(reader);
        new PartCount(picture).Check();
        // Filters are not allowed, because they can take much time and memory.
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

    // Finds the positions at which a number follows another one without a space.
    [GeneratedRegex(@"(?<=[\d.])(?=[+-])|(?<=\.\d+)(?=\.)")]
    private static partial Regex Joint();

    /// <summary>Checks the number of parts in a picture and how deeply they are nested. A part that is used several times counts each time.</summary>
    private sealed class PartCount(XDocument picture)
    {
        private readonly Dictionary<string, XElement> named = picture.Descendants().Where(static part => part.Attribute("id") is not null)
            .DistinctBy(static part => part.Attribute("id")!.Value).ToDictionary(static part => part.Attribute("id")!.Value);

        private readonly Dictionary<XElement, (long Parts, int Levels)> known = [];
        private readonly HashSet<XElement> open = [];

        public void Check()
        {
            if (Of(picture.Root!, 0).Parts > MaxParts) throw new FormatException($"it shows more than {MaxParts} parts");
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
                var (parts, levels) = above < MaxLevels ? Of(other, above + 1) : (0, MaxLevels);
                if (above + levels >= MaxLevels) throw new FormatException($"its parts are nested more than {MaxLevels} deep");
                sum = (Math.Min(sum.Parts + parts, int.MaxValue), Math.Max(sum.Levels, levels));
            }
        }
    }
}
