namespace Tovel.Game;

/// <summary>A record that differs by test group.</summary>
public abstract class WebABConfig<T>(ServerCode id) : WebConfig<T>(id) where T : class
{
    public readonly StringPrefData groupAB = new(GroupKeyOf(id), "");

    /// <summary>The group was picked on this device during this run.</summary>
    public bool constGroup;

    /// <summary>"A" until somebody says otherwise. Setting another drops the copy, which was the old group's.</summary>
    public string Group
    {
        get
        {
            if (string.IsNullOrEmpty(groupAB.Value))
                groupAB.Value = "A";
            return groupAB.Value;
        }
        set
        {
            if (value == groupAB.Value)
                return;
            groupAB.Value = value;
            versionData = null;
            Store.Delete(prefKey);
        }
    }

    public override object GetRequest => Describe(new ABConfigRequestParam { group = groupAB.Value });

    protected override Type CopyType => typeof(ABVersionData);

    public override void MakeDefaultData() => versionData = new ABVersionData { data = ShippedData };

    public virtual string KeepOldGroup() => "";

    /// <summary>Gives a device without a group this one, or for an empty text A or B by chance.</summary>
    public virtual void ConfirmGroup(string? toGroup = "")
    {
        if (groupAB.Value != "")
            return;
        constGroup = true;
        groupAB.Value = !string.IsNullOrEmpty(toGroup) ? toGroup : Dice.Next(100) < 50 ? "A" : "B";
    }

    protected static string GroupKeyOf(ServerCode id) => KeyOf(id) + "_AB";

    protected override void Keep(VersionData copy, string text)
    {
        groupAB.Value = ((ABVersionData)copy).group ?? "";
        base.Keep(copy, text);
    }

    /// <summary>A copy that knows its group.</summary>
    public sealed class ABVersionData : VersionData
    {
        public string? group = "";
    }

    /// <summary>A request that names the device's group.</summary>
    public sealed class ABConfigRequestParam : ConfigRequestParam
    {
        public string group = "";
    }
}
