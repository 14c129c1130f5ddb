namespace Segno.Tools;

/// <summary>A mistake that the caller of a tool can mend; the message says how.</summary>
internal sealed class ToolException(string message) : Exception(message);
