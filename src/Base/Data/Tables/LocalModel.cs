using System.Buffers.Binary;

namespace Segno.Game;

/// <summary>A configuration table. The constructor reads the whole file.</summary>
public abstract class LocalModel<Row, Key> where Row : LocalBean, new() where Key : notnull
{
    private readonly List<Row> _BeanList = [];
    private readonly Dictionary<Key, Row> _BeanMap = [];

    protected LocalModel() => Initialise();

    /// <summary>The name of the table's file, which is the name of the row type.</summary>
    public string Filename => typeof(Row).Name;

    public string FullPath => "ExcelData/" + Filename;

    /// <summary>Returns all rows in the order of the file.</summary>
    public IReadOnlyList<Row> GetAllBeans() => _BeanList;

    /// <summary>Returns the row with this key, or null. If several rows share the key, the last one is returned.</summary>
    public Row? GetBeanById(Key key) => _BeanMap.GetValueOrDefault(key);

    public abstract Key GetBeanKey(Row row);

    protected virtual void ArrangeBeans()
    {
        foreach (var row in _BeanList) _BeanMap[GetBeanKey(row)] = row;
    }

    private static int GetBeanCount(byte[] bytes) => BinaryPrimitives.ReadInt32BigEndian(bytes);

    private void Initialise()
    {
        ReadFromFile();
        ArrangeBeans();
    }

    // Reads the rows of the file. If the file ends early, the rows that were already read are kept.
    private void ReadFromFile()
    {
        try
        {
            var file = Resources.Load<TextFile>(FullPath) ?? throw new FileNotFoundException(FullPath + " is missing");
            if (file.Bytes.Length == 0) return;
            var position = 4;
            for (var left = GetBeanCount(file.Bytes); left > 0; left--)
            {
                var row = new Row();
                position = row.readFromBytes(file.Bytes, position);
                _BeanList.Add(row);
            }
        }
        catch (Exception exception)
        {
            Log.Error($"Table {Filename}: {exception.Message}");
        }
    }
}
