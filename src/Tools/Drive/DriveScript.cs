/*
 * Gathers letters into words and words into commands in one pass, and hands out each command as
 * soon as its separator is reached.
 */
using System.Text;

namespace Segno.Tools;

/// <summary>
/// Parses scripts. Line breaks or semicolons separate commands, quotes enclose words with spaces, and a word that starts with "#" begins a comment.
/// </summary>
internal static class DriveScript
{
    public static IEnumerable<string[]> Read(string text)
    {
        var words = new List<string>();
        var word = new StringBuilder();
        var (isQuoted, hasWord) = (false, false);
        for (var i = 0; i <= text.Length; i++)
        {
            // The line break supplied past the end closes the last command, even inside an open
            // quote.
            var letter = i < text.Length ? text[i] : '\n';
            if (letter == '"')
            {
                isQuoted = !isQuoted;
                // Set here too, so that a pair of quotes with nothing between counts as an empty
                // word.
                hasWord = true;
            }
            else if (isQuoted && i < text.Length || !char.IsWhiteSpace(letter) && letter != ';' && (letter != '#' || hasWord))
            {
                word.Append(letter);
                hasWord = true;
            }
            else
            {
                if (hasWord) words.Add(word.ToString());
                word.Clear();
                hasWord = false;
                while (letter == '#' && i + 1 < text.Length && text[i + 1] != '\n') i++;
                // A space ends just the word; blank lines give no command, so each array has at
                // least one word.
                if (letter is not ('\n' or ';') || words.Count == 0) continue;
                yield return [.. words];
                words.Clear();
            }
        }
    }
}
