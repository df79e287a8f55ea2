namespace Tovel.Game;

/// <summary>Several values as the data of one command.</summary>
public sealed class CmdParamData(params object?[] datas)
{
    public int Count => datas.Length;

    public T Get<T>(int index, T defVal) => index >= 0 && index < Count ? (T)datas[index]! : defVal;
}
