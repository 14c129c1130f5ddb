using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

namespace Segno.Game;

/// <summary>
/// The fields of a report, written as <c>$"key={value}&amp;key={value}"</c>. If no reports are sent, the values are not evaluated.
/// </summary>
[InterpolatedStringHandler]
public readonly struct ReportFields
{
    private readonly StringBuilder? text;

    public ReportFields(int literalLength, int valueCount, out bool isTaken)
    {
        isTaken = AnalyticsReporter.Instance.IsHeard;
        if (isTaken) text = new(literalLength + 8 * valueCount);
    }

    /// <summary>The fields as text; null if the report is not sent.</summary>
    public string? Joined => text?.ToString().TrimEnd('&');

    public void AppendLiteral(string part) => text!.Append(part);
    public void AppendFormatted(string? value) => text!.Append(value);
    public void AppendFormatted(long value) => text!.Append(CultureInfo.InvariantCulture, $"{value}");
    public void AppendFormatted(bool value) => text!.Append(value ? '1' : '0');
    public void AppendFormatted(ReportFields fields) => text!.Append(fields.text);
}
