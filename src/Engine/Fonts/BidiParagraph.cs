using System.Text;
using static Segno.Engine.BidiClass;

namespace Segno.Engine;

/// <summary>
/// Finds the direction of each character in a paragraph, with Unicode's bidirectional algorithm. The comments contain the rule numbers of UAX #9,
/// which describes it. Even levels run to the right, odd ones to the left; a higher level lies inside a lower one.
/// </summary>
internal sealed class BidiParagraph
{
    private const int Deepest = 125;
    private const int MaxOpenBrackets = 63;
    private const string Brackets = "()[]{}⁅⁆⁽⁾₍₎⌈⌉⌊⌋❨❩❪❫❬❭❮❯❰❱❲❳❴❵⟦⟧⟨⟩⟪⟫⟬⟭⟮⟯⦃⦄⦅⦆〈〉《》「」『』【】〔〕〖〗〘〙〚〛﹙﹚﹛﹜﹝﹞（）［］｛｝｟｠｢｣";

    private readonly string text;
    private readonly int start;

    // `original` holds the classes of the characters. `classes` holds them after changes by the rules.
    private readonly BidiClass[] original;
    private readonly BidiClass[] classes;

    // `embedded` holds the levels that control characters set, `levels` the final ones.
    private readonly byte[] embedded;
    private readonly byte[] levels;

    /// <summary>
    /// For a control character that begins or ends an isolated part: the index of its partner. -1 for all other characters, and for those without a partner.
    /// </summary>
    private readonly int[] partners;

    public BidiParagraph(string text, int start, int length)
    {
        (this.text, this.start) = (text, start);
        original = Classify(text.AsSpan(start, length));
        classes = [.. original];
        embedded = new byte[length];
        partners = PairIsolates(original);
        Level = FirstStrong(0, length);
        Embed();
        levels = [.. embedded];
        foreach (var run in FindRuns()) Resolve(run);
        // An invisible character gets the level of the character before it, so that it does not split a run.
        for (var i = 0; i < length; i++)
            if (IsUnseen(original[i])) levels[i] = i > 0 ? levels[i - 1] : Level;
    }

    /// <summary>The level of the paragraph: 1 if it is read from right to left.</summary>
    public byte Level { get; }
    public ReadOnlySpan<byte> Levels => levels;

    private static BidiClass[] Classify(ReadOnlySpan<char> text)
    {
        var classes = new BidiClass[text.Length];
        for (var i = 0; i < text.Length;)
        {
            Rune.DecodeFromUtf16(text[i..], out var rune, out var length);
            classes.AsSpan(i, length).Fill(BidiClasses.Of(rune));
            i += length;
        }

        return classes;
    }

    private static int[] PairIsolates(BidiClass[] classes)
    {
        var partners = new int[classes.Length];
        Array.Fill(partners, -1);
        var open = new Stack<int>();
        for (var i = 0; i < classes.Length; i++)
        {
            if (classes[i] is LRI or RLI or FSI) open.Push(i);
            else if (classes[i] == PDI && open.TryPop(out var first)) (partners[first], partners[i]) = (i, first);
        }

        return partners;
    }

    // Unicode rules P2 and P3: returns 1 if the first character with a direction is right-to-left, otherwise 0. Skips isolated parts.
    private byte FirstStrong(int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            switch (original[i])
            {
                case L:
                    return 0;
                case R or AL:
                    return 1;
                case LRI or RLI or FSI:
                    i = partners[i] < 0 ? to : partners[i];
                    break;
            }
        }

        return 0;
    }

    // Unicode rules X1 to X8: finds the levels that control characters set. Control characters beyond the depth limit are counted, because the
    // characters that end them must be ignored, too.
    private void Embed()
    {
        var open = new Stack<Embedding>();
        open.Push(new(Level, null, false));
        var (isolates, ignoredIsolates, ignoredEmbeddings) = (0, 0, 0);
        for (var i = 0; i < embedded.Length; i++)
        {
            var kind = original[i];
            if (kind == PDI)
            {
                if (ignoredIsolates > 0)
                {
                    ignoredIsolates--;
                }
                else if (isolates > 0)
                {
                    ignoredEmbeddings = 0;
                    while (!open.Pop().IsIsolate) { }
                    isolates--;
                }
            }

            var present = open.Peek();
            embedded[i] = present.Level;
            if (present.Override is { } forced && !IsUnseen(kind)) classes[i] = forced;
            switch (kind)
            {
                case LRI or RLI or FSI:
                    var isLeft = kind == RLI || kind == FSI && FirstStrong(i + 1, partners[i] < 0 ? embedded.Length : partners[i]) == 1;
                    if (ignoredIsolates == 0 && ignoredEmbeddings == 0 && Next(present.Level, isLeft) is <= Deepest and var inner)
                    {
                        isolates++;
                        open.Push(new((byte)inner, null, true));
                    }
                    else
                    {
                        ignoredIsolates++;
                    }

                    break;
                case LRE or RLE or LRO or RLO when ignoredIsolates == 0:
                    if (ignoredEmbeddings == 0 && Next(present.Level, kind is RLE or RLO) is <= Deepest and var next)
                        open.Push(new((byte)next, kind == LRO ? L : kind == RLO ? R : null, false));
                    else
                        ignoredEmbeddings++;
                    break;
                case PDF when ignoredIsolates == 0:
                    if (ignoredEmbeddings > 0) ignoredEmbeddings--;
                    else if (!present.IsIsolate && open.Count > 1) open.Pop();
                    break;
            }
        }

        static int Next(int level, bool isLeft) => isLeft ? (level + 1) | 1 : (level + 2) & ~1;
    }

    // Unicode rule X10: finds the isolating run sequences. Neighbouring characters with the same embedding level belong together, and a sequence
    // continues after an isolated part.
    private List<List<int>> FindRuns()
    {
        var runs = new List<List<int>>();
        var owners = new List<int>?[levels.Length];
        List<int> run = [];
        var last = -1;
        for (var i = 0; i < levels.Length; i++)
        {
            if (IsUnseen(original[i])) continue;
            if (last < 0 || embedded[i] != embedded[last])
            {
                if (original[i] == PDI && partners[i] >= 0)
                    run = owners[partners[i]]!;
                else
                    runs.Add(run = []);
            }

            run.Add(i);
            owners[i] = run;
            last = i;
        }

        return runs;
    }

    private void Resolve(List<int> run)
    {
        var level = embedded[run[0]];
        var before = Side(Math.Max(level, Neighbour(run[0], -1)));
        var isOpen = original[run[^1]] is LRI or RLI or FSI;
        var after = Side(Math.Max(level, isOpen ? Level : Neighbour(run[^1], 1)));
        ResolveNumbers(run, before);
        ResolveBrackets(run, before, Side(level));
        ResolveNeutrals(run, before, after, Side(level));
        // Unicode rules I1 and I2: numbers, and text against the direction of its level, get a higher level.
        foreach (var i in run) levels[i] += (byte)(classes[i] == Side(level) ? 0 : classes[i] is L or R || level % 2 == 1 ? 1 : 2);
    }

    private byte Neighbour(int from, int step)
    {
        for (var i = from + step; i >= 0 && i < levels.Length; i += step)
            if (!IsUnseen(original[i])) return embedded[i];
        return Level;
    }

    private void ResolveNumbers(List<int> run, BidiClass before)
    {
        // Unicode rules W1 to W3: marks get the class of their character. Digits after Arabic letters become Arabic digits.
        var (previous, strong) = (before, before);
        foreach (var i in run)
        {
            ref var present = ref classes[i];
            if (present == NSM) present = previous is LRI or RLI or FSI or PDI ? ON : previous;
            previous = present;
            if (present is L or R or AL) strong = present;
            if (present == EN && strong == AL) present = AN;
            if (present == AL) present = R;
        }

        // Unicode rule W4: a single separator can join two numbers of the same kind.
        for (var i = 1; i + 1 < run.Count; i++)
        {
            var (left, right) = (classes[run[i - 1]], classes[run[i + 1]]);
            if (left == right && (classes[run[i]] == CS && left is EN or AN || classes[run[i]] == ES && left == EN)) classes[run[i]] = left;
        }

        // Unicode rules W5 and W6: signs such as % beside a European number become part of the number. Other signs and separators are neutral.
        for (var i = 0; i < run.Count; i++)
        {
            if (classes[run[i]] is ES or CS) classes[run[i]] = ON;
            if (classes[run[i]] != ET) continue;
            var end = i;
            while (end < run.Count && classes[run[end]] == ET) end++;
            var isOfNumber = i > 0 && classes[run[i - 1]] == EN || end < run.Count && classes[run[end]] == EN;
            for (; i < end; i++) classes[run[i]] = isOfNumber ? EN : ON;
            i--;
        }

        // Unicode rule W7: European digits after a left-to-right letter become left-to-right.
        strong = before;
        foreach (var i in run)
        {
            if (classes[i] is L or R) strong = classes[i];
            else if (classes[i] == EN && strong == L) classes[i] = L;
        }
    }

    // Unicode rule N0: finds the direction of both brackets of a pair, from the text between them and the text before them.
    private void ResolveBrackets(List<int> run, BidiClass before, BidiClass side)
    {
        foreach (var (open, close) in PairBrackets(run))
        {
            var found = ON;
            for (var i = open + 1; i < close && found != side; i++)
                if (SideOf(classes[run[i]]) is not ON and var inside) found = inside;
            if (found == ON) continue;
            if (found != side)
            {
                var context = before;
                for (var i = open - 1; i >= 0; i--)
                {
                    if (SideOf(classes[run[i]]) is ON) continue;
                    context = SideOf(classes[run[i]]);
                    break;
                }

                if (context != found) found = side;
            }

            Turn(open, found);
            Turn(close, found);
        }

        void Turn(int place, BidiClass found)
        {
            classes[run[place]] = found;
            for (var i = place + 1; i < run.Count && original[run[i]] == NSM; i++) classes[run[i]] = found;
        }
    }

    /// <summary>Returns the positions of paired brackets in the run, sorted by the opening bracket.</summary>
    private List<(int Open, int Close)> PairBrackets(List<int> run)
    {
        var pairs = new List<(int Open, int Close)>();
        var open = new List<(int Kind, int Place)>();
        for (var i = 0; i < run.Count; i++)
        {
            if (classes[run[i]] != ON) continue;
            var character = text[start + run[i]] switch { '\u2329' => '〈', '\u232A' => '〉', var other => other };
            var kind = Brackets.IndexOf(character);
            if (kind < 0) continue;
            if (kind % 2 == 0)
            {
                if (open.Count == MaxOpenBrackets) break;
                open.Add((kind, i));
            }
            else if (open.FindLastIndex(bracket => bracket.Kind == kind - 1) is >= 0 and var match)
            {
                pairs.Add((open[match].Place, i));
                open.RemoveRange(match, open.Count - match);
            }
        }

        pairs.Sort();
        return pairs;
    }

    // Unicode rules N1 and N2: neutral characters between two parts with the same direction get that direction. All others get the direction of their
    // level.
    private void ResolveNeutrals(List<int> run, BidiClass before, BidiClass after, BidiClass side)
    {
        for (var i = 0; i < run.Count; i++)
        {
            if (SideOf(classes[run[i]]) != ON) continue;
            var end = i;
            while (end < run.Count && SideOf(classes[run[end]]) == ON) end++;
            var left = i == 0 ? before : SideOf(classes[run[i - 1]]);
            var right = end == run.Count ? after : SideOf(classes[run[end]]);
            for (; i < end; i++) classes[run[i]] = left == right ? left : side;
            i--;
        }
    }

    private static BidiClass Side(int level) => level % 2 == 0 ? L : R;

    // Returns the direction of a class. Rules for neutral characters treat numbers as right-to-left.
    private static BidiClass SideOf(BidiClass kind) => kind switch { L => L, R or EN or AN => R, _ => ON };

    private static bool IsUnseen(BidiClass kind) => kind is BN or LRE or RLE or LRO or RLO or PDF;

    private readonly record struct Embedding(byte Level, BidiClass? Override, bool IsIsolate);
}
