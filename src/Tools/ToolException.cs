namespace Segno.Tools;

/// <summary>What whoever calls a tool can mend; the message says how.</summary>
internal sealed class ToolException(string message) : Exception(message);
