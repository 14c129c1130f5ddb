using System.Buffers.Binary;
using System.Globalization;
using System.Reflection;
using System.Text;

namespace Segno.Tables;

/// <summary>
/// Compiles a tab-separated table to the binary form that the game reads. The file has the name of its row type, and its header names the columns in
/// the order of that type. Lines that begin with # are comments. An Id of * stands for the number of the row.
/// </summary>
public static class TableCompiler
{
    /// <param name="levelFiles">
    /// The files with the table rows of the levels. Each file contains rows for several tables, and the first column names the table.
    /// </param>
    public static byte[] Compile(string file, params IEnumerable<string> levelFiles)
    {
        var name = Path.GetFileNameWithoutExtension(file);
        var rowType = typeof(LocalBean).Assembly.GetType($"{typeof(LocalBean).Namespace}.{name}")
                      ?? throw new TableException(file, 1, 1, $"the game has no table {name}");
        var columns = ColumnsOf(rowType);

        var output = new MemoryStream();
        output.Write(new byte[4]);
        var count = -1;
        var (place, number) = (file, 0);
        foreach (var line in File.ReadLines(file))
        {
            number++;
            if (line.Length == 0 || line[0] == '#') continue;
            var cells = line.Split('\t');
            if (++count == 0) CheckColumns(cells);
            else WriteRow(cells, 0);
        }

        if (count < 0) throw new TableException(file, 1, 1, "the line with the names of the columns is missing");
        foreach (var levelFile in levelFiles)
        {
            (place, number) = (levelFile, 0);
            foreach (var line in File.ReadLines(levelFile))
            {
                number++;
                if (!line.StartsWith(name + '\t', StringComparison.Ordinal)) continue;
                count++;
                WriteRow(line.Split('\t'), 1);
            }
        }

        var bytes = output.ToArray();
        BinaryPrimitives.WriteInt32BigEndian(bytes, count);
        return bytes;

        void CheckColumns(string[] names)
        {
            for (var i = 0; i < Math.Max(names.Length, columns.Length); i++)
            {
                var expected = i < columns.Length ? columns[i].Name : "nothing more";
                var found = i < names.Length ? names[i] : "nothing";
                if (found != expected) throw new TableException(file, number, i + 1, $"{expected} expected, {found} found");
            }
        }

        void WriteRow(string[] cells, int first)
        {
            if (cells.Length - first != columns.Length)
                throw new TableException(place, number, cells.Length, $"{columns.Length} columns expected, {cells.Length - first} found");
            if (cells[first] == "*") cells[first] = $"{count}";
            var row = new MemoryStream();
            for (var i = first; i < cells.Length; i++)
            {
                var column = columns[i - first];
                row.Write(Encode(cells[i], column.PropertyType)
                    ?? throw new TableException(place, number, i + 1, $"\"{cells[i]}\" does not fit {column.Name}"));
            }

            output.Write(BigEndian((short)(row.Length + 2)));
            row.WriteTo(output);
        }
    }

    // Returns the columns of a row type. The columns of its base type come first.
    private static PropertyInfo[] ColumnsOf(Type rowType) => rowType == typeof(LocalBean)
        ? []
        :
        [
            .. ColumnsOf(rowType.BaseType!),
            .. rowType.GetProperties(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly).OrderBy(column => column.MetadataToken),
        ];

    // Returns the binary form of a value, or null if the text does not fit the type.
    private static byte[]? Encode(string text, Type type)
    {
        var bytes = new byte[4];
        if (type == typeof(int))
        {
            if (!int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole)) return null;
            BinaryPrimitives.WriteInt32BigEndian(bytes, whole);
            return bytes;
        }

        if (type == typeof(float))
        {
            if (!float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number)) return null;
            BinaryPrimitives.WriteSingleBigEndian(bytes, number);
            return bytes;
        }

        var encoded = Encoding.UTF8.GetBytes(text);
        return encoded.Length > short.MaxValue - 2 ? null : [.. BigEndian((short)(encoded.Length + 2)), .. encoded];
    }

    private static byte[] BigEndian(short value)
    {
        var bytes = new byte[2];
        BinaryPrimitives.WriteInt16BigEndian(bytes, value);
        return bytes;
    }
}
