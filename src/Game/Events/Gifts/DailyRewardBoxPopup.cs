/*
 * Fills a bubble with a row per reward and plays it in and out. Init copies the rewards and builds
 * the rows through ShowRewards; PlayShowAnimation then brings the bubble up, and SetActive(false)
 * can end it early. Missing rewards or row parts are logged and skipped, so the other rows still
 * appear, while exceptions are logged by Traced and passed on.
 */
using Framework;

namespace Tovel.Game;

/// <summary>A bubble that pops up beside a box, lists what the box holds, and shrinks away.</summary>
public sealed class DailyRewardBoxPopup : Component
{
    private const string RowName = "ThemePackRewardItem.prefab";

    /// <summary>The parent of the rows.</summary>
    public Node? m_content;

    /// <summary>The frame, hidden until the bubble plays.</summary>
    public Node? m_layout;

    public Node? line;

    private Tween? anim;

    /// <summary>
    /// Raised only by SetActive(true), so the flag it carries is true; hiding the bubble raises
    /// nothing.
    /// </summary>
    public event Action<bool, DailyRewardBoxPopup>? onSetActive;

    public List<ItemData?>? rewards { get; private set; }
    public bool isAnimating => anim?.Running == true;

    protected override void WhenCreated() => m_layout?.Active = false;

    public void Init(IEnumerable<ItemData?>? reward, Node? ptransform = null) => Traced("DailyRewardBoxPopup.Init", () =>
    {
        CrashReporter.Log("DailyRewardBoxPopup.Init开始");
        if (reward == null)
            CrashReporter.Log("传入的reward参数为null");
        rewards = reward?.ToList();
        CrashReporter.Log("DailyRewardBoxPopup.Init完成，准备调用ShowRewards");
        ShowRewards();
    });

    public void ShowRewards() => Traced("ShowRewards", () =>
    {
        CrashReporter.Log("ShowRewards开始执行");
        if (m_content == null)
        {
            CrashReporter.Log("m_content为null");
            return;
        }
        CrashReporter.Log($"m_content正常，开始清理子对象，当前子对象数量：{m_content.Children.Count}");
        // Clears before the null check, so a repeated call doesn't stack rows and null rewards
        // leave the bubble empty.
        m_content.DestroyChildren();
        if (rewards == null)
        {
            CrashReporter.Log("rewards为null");
            return;
        }
        CrashReporter.Log($"rewards正常，数量：{rewards.Count}");
        for (int i = 0; i < rewards.Count; i++)
            AddRow(rewards[i], $"第{i}个奖励项");
        CrashReporter.Log("ShowRewards执行完成");
    });

    public void PlayShowAnimation()
    {
        // An earlier run must stop first, or two sequences would both drive the node's scale.
        anim?.Kill();
        SetActive(true);
        m_layout?.Active = true;
        Node.SetScale(0);
        // Grows for 0.15 s, stays 0.8 s and shrinks for 0.15 s, about 1.1 s in all. At the end the
        // node has scale 0 but is still active, so isAnimating, not Node.Active, tells whether the
        // bubble is on show.
        anim = new Sequence(Node)
            .Append(Node.TweenScale(1, 0.15f).Ease(Curve.InCubic))
            .Pause(0.8f)
            .Append(Node.TweenScale(0, 0.15f).Ease(Curve.OutCubic));
    }

    public void SetActive(bool active)
    {
        if (!active)
            anim?.Kill();
        Node.Active = active;
        if (active)
            onSetActive?.Invoke(true, this);
    }

    private void AddRow(ItemData? item, string which)
    {
        CrashReporter.Log("处理" + which);
        if (item == null)
        {
            CrashReporter.Log(which + "为null");
            return;
        }
        CrashReporter.Log($"{which}类型：{item.itemType}");
        var node = Template.Find(RowName)?.Make(m_content);
        CrashReporter.Log(which + (node == null ? "预制体实例化失败" : "预制体实例化成功"));
        if (node == null)
            return;
        var row = node.Get<ThemePackRewardItem>();
        CrashReporter.Log(which + (row == null ? "获取ThemePackRewardItem组件失败" : "组件获取成功，开始设置数据"));
        if (row == null)
            return;
        row.SetData(item);
        node.Name = item.itemType.ToString();
        if (line == null)
            CrashReporter.Log("line对象为null");
        // Reached only by a row that got its data, so a list of nulls doesn't switch the line on.
        line?.Active = true;
        CrashReporter.Log(which + "处理完成");
    }

    /// <summary>
    /// The bare throw keeps the stack trace, and the caller still sees the failure. Init runs
    /// ShowRewards inside its own trace, so an error there is logged twice, once under each name.
    /// </summary>
    private static void Traced(string step, Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            CrashReporter.Log($"{step}异常：{error.Message}");
            CrashReporter.LogException(error);
            throw;
        }
    }
}
