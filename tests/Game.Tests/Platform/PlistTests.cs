/*
 * Puts small lists into a complete property list, reads them with `PlistSimpleReader.LoadPlist`
 * and compares the entries, written as one line in their order.
 */
namespace Segno.Game.Tests;

/// <summary>Tests the property list files that contain the game's settings.</summary>
public class PlistTests
{
    /// <summary>
    /// The document type names an outside DTD, and the reader has to manage without its content.
    /// </summary>
    private const string Head = "<?xml version=\"1.0\"?><!DOCTYPE plist PUBLIC \"-//Some//DTD\" \"http://192.0.2.1/none.dtd\">";

    /// <summary>
    /// Flags become "true" or "false", and texts keep their blanks. Nested lists become empty
    /// texts, and a last key without a value is dropped.
    /// </summary>
    [Theory]
    [InlineData("<dict>\n <key>A</key>\n <true/> <key>N</key><integer>42</integer><key>T</key><string> a </string></dict>", "A=true|N=42|T= a ")]
    [InlineData("<dict><key>D</key><dict><key>E</key><string>x</string></dict><key>L</key><array><real>1</real></array></dict>", "D=|L=")]
    [InlineData("<dict><key>A</key><false/><key>alone</key></dict>", "A=false")]
    [InlineData("<dict><!-- B --><key>A</key><false/></dict>", " B =A")]
    [InlineData("", null)]
    [InlineData("<dict><key>A</key><true/><key>A</key><true/></dict>", "error")]
    [InlineData("<dict>", "error")]
    public void PairsBecomeTexts(string list, string? expected)
    {
        string? found;
        try
        {
            found = PlistSimpleReader.LoadPlist($"{Head}<plist>{list}</plist>") is { } entries
                ? string.Join("|", entries.Select(entry => $"{entry.Key}={entry.Value}"))
                : null;
        }
        catch (Exception exception) when (exception is System.Xml.XmlException or ArgumentException) { found = "error"; }
        Assert.Equal(expected, found);
    }
}
