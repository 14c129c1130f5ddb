namespace Segno.Tables;

/// <summary>A mistake in a table, told the way a compiler tells one.</summary>
public sealed class TableException(string file, int line, int column, string message) : Exception($"{file}({line},{column}): error TABLE: {message}");
