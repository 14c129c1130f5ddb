namespace Segno.Tools;

/// <summary>An error that the user of a tool can correct. The message says how.</summary>
internal sealed class ToolException(string message) : Exception(message);
