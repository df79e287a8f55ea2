namespace Tovel.Game;

/// <summary>A command that needs no setting up and, unless it says otherwise, does nothing.</summary>
public abstract class PlainCommand : ICommand
{
    public object? Data { get; set; }

    public void Initilize() { }

    public virtual void Execute() { }

    public void Release() { }
}

/// <summary>After a long absence, asks the server for the configuration again.</summary>
public sealed class AppRestartCommand : PlainCommand
{
    public override void Execute() => WebConfigMgr.RefreshAll();
}

public sealed class PreloadAssetCommand : PlainCommand;

public sealed class ReqJoinGroupBattleCommand : PlainCommand;

public sealed class SettingSoundCommand : PlainCommand;
