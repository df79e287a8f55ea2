using System.Text;

namespace Tovel.Game;

/// <summary>A message to the test server: a number that says what it is, then its own bytes.</summary>
public class Request
{
    public virtual int GetProtocol() => 2;

    public virtual void Serialize(DataStream writer)
    {
        writer.WriteInteger(GetProtocol());
        writer.Write([0]);
    }

    public void Send() => SocketHelper.GetInstance?.SendMessage(this);
}

/// <summary>The request that <see cref="NetText"/> sends.</summary>
public sealed class Datareq : Request
{
    public override void Serialize(DataStream writer)
    {
        writer.WriteInteger(GetProtocol());
        writer.Write(Encoding.UTF8.GetBytes("abcdefg"));
    }
}

/// <summary>An answer; each kind reads its own bytes.</summary>
public class Resp
{
    public virtual void Deserialize(DataStream reader) { }
}

/// <summary>Knows which class reads which answer, and who waits for it.</summary>
public sealed class ProtoManager
{
    private readonly Dictionary<int, Func<Resp>> mProtocolMapping = [];
    private readonly Dictionary<int, List<Action<Resp>>> mDelegateMapping = [];

    public static ProtoManager Instance => field ??= new();

    public void AddProtocol<T>(int protocol) where T : Resp, new() => mProtocolMapping[protocol] = () => new T();

    public void AddRespDelegate(int protocol, Action<Resp> d)
    {
        mDelegateMapping.TryAdd(protocol, []);
        if (!mDelegateMapping[protocol].Contains(d))
            mDelegateMapping[protocol].Add(d);
    }

    public void DelRespDelegate(int protocol, Action<Resp> d) => mDelegateMapping.GetValueOrDefault(protocol)?.Remove(d);

    /// <summary>Null for an answer that nobody has told of.</summary>
    public Resp? TryDeserialize(byte[] buffer)
    {
        var reader = new DataStream(buffer);
        int protocol = reader.ReadSInt32();
        if (!mProtocolMapping.TryGetValue(protocol, out var make))
            return null;
        var answer = make();
        answer.Deserialize(reader);
        mDelegateMapping.GetValueOrDefault(protocol)?.ToList().ForEach(hear => hear(answer));
        return answer;
    }
}
