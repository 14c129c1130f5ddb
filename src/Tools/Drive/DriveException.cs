namespace Segno.Tools;

/// <summary>A script cannot go on; the message says why.</summary>
internal sealed class DriveException(string message) : Exception(message);
