namespace Tovel.Game;

/// <summary>The way through a round: a lamp for each question, on a bow that fills up to the prize at its end.</summary>
public sealed class Trivia_Progress : Component
{
    private const float Seconds = 0.5f;

    public Picture progressImg = null!;
    public Node winEffect = null!;

    /// <summary>Touches the bow at its highest point, and is as wide.</summary>
    public Node points = null!;

    public Template pointPrefab = null!;

    /// <summary>Of the circle that the bow is a part of.</summary>
    public float radius = 1100;

    private readonly List<ProgressPoint> pointList = [];

    public void Init(int questionCount)
    {
        foreach (var point in pointList)
            point.Node.Destroy();
        pointList.Clear();
        winEffect.Active = false;
        for (int i = 0; i < questionCount; i++)
        {
            var point = pointPrefab.Make<ProgressPoint>(points);
            float x = points.Width * ((float)i / questionCount - 0.5f);
            point.Node.Offset = new(x, MathF.Sqrt(radius * radius - x * x) - radius);
            point.Init(i + 1);
            pointList.Add(point);
        }
        progressImg.Amount = 0;
        UpdateProgress(1);
    }

    /// <summary>Takes the number of the question on screen.</summary>
    public void UpdateProgress(int current)
    {
        MoveTo((current - 1f) / pointList.Count);
        foreach (var point in pointList)
            point.Refresh(current);
    }

    public void Complete()
    {
        UpdateProgress(pointList.Count + 1);
        winEffect.Active = true;
    }

    private void MoveTo(float share) => Tween.Value(this, progressImg.Amount, share, Seconds, value => progressImg.Amount = value);
}
