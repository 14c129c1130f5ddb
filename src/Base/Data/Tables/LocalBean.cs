using System.Buffers.Binary;
using System.Text;

namespace Segno.Game;

/// <summary>A row of a configuration table. Each subclass reads its own columns.</summary>
public abstract class LocalBean
{
    private byte[] raws = [];
    private int position;
    private short messageLength;

    /// <summary>Reads a row and returns the position after it, or -1 if `ReadImpl` returns false.</summary>
    public int readFromBytes(byte[] bytes, int startPos)
    {
        (raws, position) = (bytes, startPos);
        messageLength = readShort();
        return ReadImpl() ? position : -1;
    }

    public short getLength() => messageLength;

    protected abstract bool ReadImpl();

    protected short readShort() => BinaryPrimitives.ReadInt16BigEndian(Take(2));
    protected bool readBool() => readShort() == 1;
    protected int readInt() => BinaryPrimitives.ReadInt32BigEndian(Take(4));
    protected long readLong() => BinaryPrimitives.ReadInt64BigEndian(Take(8));
    protected float readFloat() => BinaryPrimitives.ReadSingleBigEndian(Take(4));
    protected double readDouble() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));
    protected DateTime readDate() => new(DateTime.UnixEpoch.Ticks + readLong() * TimeSpan.TicksPerMillisecond);

    /// <summary>Reads a text. Returns an empty text if its stored length is invalid.</summary>
    protected string readLocalString()
    {
        try
        {
            return Encoding.UTF8.GetString(Take(readShort() - 2));
        }
        catch (Exception exception)
        {
            Log.Info("get string ecode error " + exception.Message);
            return "";
        }
    }

    private ReadOnlySpan<byte> Take(int count)
    {
        var start = position;
        if (start < 0 || count < 0) throw new InvalidDataException($"{count} bytes at {start}");
        if (count > raws.Length - start)
        {
            position = raws.Length;
            throw new EndOfStreamException($"The table ends within {count} bytes at {start}");
        }

        position += count;
        return raws.AsSpan(start, count);
    }
}
