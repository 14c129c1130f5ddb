namespace Segno.Tools;

/// <summary>An error of a tool. The user sees only its message.</summary>
internal sealed class ToolException(string message) : Exception(message);
