using System.Buffers.Binary;

namespace Tovel.Game;

/// <summary>Reads and writes numbers in the order of the network, or in that of the machine.</summary>
public sealed class DataStream(byte[]? data = null)
{
    private readonly MemoryStream stream = data == null ? new() : new(data);

    /// <summary>The highest byte comes first.</summary>
    public bool mBEMode { get; set; } = true;

    public uint ReadInt32() => (uint)ReadSInt32();

    public int ReadSInt32()
    {
        Span<byte> four = stackalloc byte[sizeof(int)];
        stream.ReadExactly(four);
        return mBEMode ? BinaryPrimitives.ReadInt32BigEndian(four) : BinaryPrimitives.ReadInt32LittleEndian(four);
    }

    public void WriteInteger(int number)
    {
        Span<byte> four = stackalloc byte[sizeof(int)];
        if (mBEMode)
            BinaryPrimitives.WriteInt32BigEndian(four, number);
        else
            BinaryPrimitives.WriteInt32LittleEndian(four, number);
        stream.Write(four);
    }

    public void Write(ReadOnlySpan<byte> bytes) => stream.Write(bytes);

    public byte[] ToArray() => stream.ToArray();
}

/// <summary>Cuts what arrives into frames: the length of the body in four bytes, then the body.</summary>
public sealed class DataHolder
{
    private const int Prefix = sizeof(uint), LongestBody = 1 << 20;

    private byte[] mRecvDataCache = [];

    public int Count { get; private set; }

    /// <summary>The body of the frame found last.</summary>
    public byte[] mRecvData { get; private set; } = [];

    public void PushData(ReadOnlySpan<byte> data)
    {
        if (Count + data.Length > mRecvDataCache.Length)
            Array.Resize(ref mRecvDataCache, Count + data.Length);
        data.CopyTo(mRecvDataCache.AsSpan(Count));
        Count += data.Length;
    }

    /// <exception cref="InvalidDataException">The frame has no body, or one of more than a megabyte.</exception>
    public bool IsFinished()
    {
        if (Count < Prefix)
            return false;
        uint length = BinaryPrimitives.ReadUInt32BigEndian(mRecvDataCache);
        if (length is 0 or > LongestBody)
            throw new InvalidDataException($"A frame can't have {length} bytes.");
        if (Count - Prefix < length)
            return false;
        mRecvData = mRecvDataCache[Prefix..(Prefix + (int)length)];
        return true;
    }

    /// <summary>Drops the frame found last.</summary>
    public void RemoveFromHead()
    {
        int frame = Prefix + mRecvData.Length;
        mRecvDataCache.AsSpan(frame, Count - frame).CopyTo(mRecvDataCache);
        Count -= frame;
    }

    public void Reset() => Count = 0;
}
