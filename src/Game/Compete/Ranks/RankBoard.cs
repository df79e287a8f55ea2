using System.Numerics;

namespace Tovel.Game;

/// <summary>
/// A rank list of any length, with its first three on a podium. The player's own line has its place among the others,
/// but stops at the edge of the view, so that it is always in reach; after a good day it climbs there from its old place.
/// </summary>
public sealed class RankBoard : Component
{
    private const int PodiumPlaces = 3;
    private const float Lift = 1.04f, SecondsARow = 0.3f, ShortestClimb = 0.9f, LongestClimb = 2.6f, BeforeClimb = 0.5f;

    public List<CupRankItem> Podium = [];
    public ScrollView List = null!;
    public RecyclingList Lines = null!;
    public CupRankItem Own = null!;

    /// <summary>Dims the list behind the own line while that waits at its lower edge.</summary>
    public Node Shade = null!;

    public Particles Cheer = null!;

    private readonly Dictionary<Node, int> lines = [];
    private List<RankRow> others = [];
    private RankRow? own;

    /// <summary>Where the own line stands among the others, counted from 0; between two numbers while it climbs.</summary>
    private float place;
    private Tween? climb;

    private bool OwnInList => own?.Rank > PodiumPlaces;

    private float Pitch => Lines.RowHeight;

    /// <summary>Shows the rows, best first. From an older, lower place the player's own climbs to the new one.</summary>
    public void Show(List<RankRow> rows, int placeBefore = 0)
    {
        own = rows.Find(row => row.IsOwn);
        others = rows.FindAll(row => row.Rank > PodiumPlaces && row != own);
        foreach (var (index, step) in Podium.Index())
        {
            step.Node.Active = index < rows.Count;
            if (step.Node.Active)
                step.SetPlayerInfo(rows[index]);
        }

        if (own != null)
            Own.SetPlayerInfo(own);
        lines.Clear();
        Settle();
        List.Position = 0;
        Lines.Show(others.Count, Fill, index => index == others.Count - 1 && OwnInList ? 2 * Pitch : Pitch);
        PlaceOwn();
        if (own != null && placeBefore > own.Rank && placeBefore > PodiumPlaces + 1)
            Climb(Math.Min(placeBefore - 1 - PodiumPlaces, others.Count));
    }

    protected override void WhenSteppedLate() => PlaceOwn();

    protected override void WhenDisabled() => Settle();

    private void Fill(Node line, int index)
    {
        lines[line] = index;
        line.Get<CupRankItem>()!.SetPlayerInfo(others[index]);
        MakeRoom(line, index);
    }

    /// <summary>Those behind the own line stand one place lower than the list has put them.</summary>
    private void MakeRoom(Node line, int index) =>
        line.Nudge = new(0, Own.Node.Active ? -Pitch * Math.Clamp(index - place + 1, 0, 1) : 0);

    private void Arrange()
    {
        foreach (var (line, index) in lines)
            MakeRoom(line, index);
        PlaceOwn();
    }

    private void PlaceOwn()
    {
        float depth = place * Pitch - List.Position, lowest = List.ViewLength - Own.Node.Height;
        Shade.Active = Own.Node.Active && depth > lowest;
        if (Own.Node.Active)
            Own.Node.Offset = new(0, -Math.Clamp(depth, 0, lowest));
    }

    private void Climb(int from)
    {
        float to = OwnInList ? place : 0;
        int told = 0;
        List.Locked = true;
        Own.Node.Active = true;
        if (!OwnInList)
            Podium[own!.Rank - 1].Node.Alpha = 0;
        Stand(from);
        Own.Node.TweenScale(Lift, 0.2f).Delay(BeforeClimb - 0.2f);
        float seconds = Math.Clamp((from - to) * SecondsARow, ShortestClimb, LongestClimb);
        climb = Tween.Value(this, from, to, seconds, Stand).Ease(Curve.InOutCubic).Delay(BeforeClimb).Then(Arrive);

        void Stand(float at)
        {
            place = at;
            List.Position = Math.Clamp(at * Pitch - (List.ViewLength - Pitch) / 2, 0, List.Range);
            int rank = (int)MathF.Round(at) + PodiumPlaces + 1;
            if (rank != told)
                Own.SetRank(told = rank);
            Arrange();
        }
    }

    private void Arrive()
    {
        Settle();
        var landed = OwnInList ? Own.Node : Podium[own!.Rank - 1].Node;
        landed.Get<Animator>()!.Play("bounce");
        Cheer.Node.LayoutPosition = landed.LayoutBox.Middle;
        Cheer.Node.Active = true;
        PlaySound("numerical_change.wav");
    }

    /// <summary>Puts everything where it belongs without a climb.</summary>
    private void Settle()
    {
        climb?.Kill();
        climb = null;
        List.Locked = false;
        Cheer.Node.Active = false;
        Podium.ForEach(step => step.Node.Alpha = 1);
        Own.Node.KillTweens();
        Own.Node.SetScale(1);
        Own.Node.Active = OwnInList;
        // Behind all that are listed there may be many more.
        place = OwnInList ? Math.Min(own!.Rank - 1 - PodiumPlaces, others.Count) : others.Count;
        if (own != null)
            Own.SetRank(own.Rank);
        Arrange();
    }
}
