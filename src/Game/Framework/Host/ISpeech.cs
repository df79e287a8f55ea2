namespace VideZozadazor;

/// <summary>The host's speech recognition. It answers by calling the <see cref="IVoiceListener"/> on the stage.</summary>
public interface ISpeech
{
    void RequestPermission();

    void StartListen();

    void StopListen();
}

/// <summary>Whom speech recognition tells what it hears. Flags are "true" or anything else.</summary>
public interface IVoiceListener
{
    /// <summary>All that has been said since the listening began.</summary>
    void ReceiveMsg(string str);

    void AvailableChange(string available);

    void HandlePermission(string flag);

    /// <summary>The host has stopped listening by itself.</summary>
    void HandleFinish();
}
