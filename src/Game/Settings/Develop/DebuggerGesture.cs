/*
 * Turns a drag across a grid of nine screen points into a text key and runs the action bound to
 * it. WhenCreated places the points and binds two strokes; Update1 gathers points while the
 * pointer is down and looks the key up once it is up. One stroke switches the others off and on.
 */
using System.Numerics;
using Tovel.Game;

namespace VideZozadazor;

/// <summary>Knows a stroke over nine points of the screen by their numbers, and runs its command. It is asleep until somebody drives it.</summary>
public sealed class DebuggerGesture : Component
{
    public const int LEFT_UP = 0, MIDDLE_UP = 1, RIGHT_UP = 2, LEFT_CENTER = 3, MIDDLE_CENTER = 4, RIGHT_CENTER = 5, LEFT_DOWN = 6, MIDDLE_DOWN = 7,
        RIGHT_DOWN = 8;

    private const float Radius = 200;

    private readonly Dictionary<string, Action> m_Commands = [];
    private readonly List<int> stroke = [];
    private Vector2[] m_Targets = [];
    private string switchCommand = "";

    public bool m_Active { get; private set; } = true;

    public void BindCommand(Action action, params int[] args) => m_Commands[string.Join('-', args)] = action;

    /// <summary>To be called once a frame.</summary>
    public void Update1()
    {
        if (Input.Down)
        {
            // Each point joins the stroke once, in the order reached, so lingering near it or
            // crossing it again doesn't alter the key.
            stroke.AddRange(Enumerable.Range(0, m_Targets.Length)
                .Where(point => !stroke.Contains(point) && Vector2.Distance(m_Targets[point], Input.Position) <= Radius));
            return;
        }
        string command = string.Join('-', stroke);
        stroke.Clear();
        // The switching stroke works even while inactive, or nothing could turn the others back
        // on.
        if (m_Active || command == switchCommand)
            m_Commands.GetValueOrDefault(command)?.Invoke();
    }

    public void Active() => m_Active = !m_Active;

    public void ShowLogPanel() => ConsoleManager.ShowPanel();

    protected override void WhenCreated()
    {
        AppEngine.AddDontGameObject(Node);
        var half = Screen.Visible.Size / 2;
        // Rows run from top to bottom and columns from left to right, so positions match the
        // constants: row 0, column 1 is the sixth entry, index 5, RIGHT_CENTER.
        m_Targets = [.. from row in new[] { 1, 0, -1 } from column in new[] { -1, 0, 1 } select half * new Vector2(column, row)];
        int[] spiral = [RIGHT_DOWN, RIGHT_CENTER, RIGHT_UP, MIDDLE_UP, LEFT_UP, LEFT_CENTER, MIDDLE_CENTER, MIDDLE_DOWN, LEFT_DOWN];
        // Gives "8-5-2-1-0-3-4-7-6", the same form that BindCommand uses for its keys.
        switchCommand = string.Join('-', spiral);
        BindCommand(Active, spiral);
        BindCommand(ShowLogPanel, LEFT_UP, MIDDLE_UP, MIDDLE_CENTER, MIDDLE_DOWN);
    }
}
