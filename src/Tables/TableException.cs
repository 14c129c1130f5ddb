namespace Segno.Tables;

/// <summary>An error in a table, in the format of compiler errors.</summary>
public sealed class TableException(string file, int line, int column, string message) : Exception($"{file}({line},{column}): error TABLE: {message}");
