/*
 * Each flight runs from Fly, which stores the callback and starts the clip, to a Finish method,
 * which hands over to Land. The nodes are the keys of callbacks, so an entry stands for a flight
 * still in the air, even when its callback is null.
 */
namespace Tovel.Game;

/// <summary>Flies what the player has won to its place on the home tab. Each flight is a clip that calls its finishing handler.</summary>
public sealed class HomeAnimatorController : Component
{
    public Node flyLevel = null!;
    public Node flyWeb = null!;
    public Node flyBlogCard = null!;
    public Node flyTriviaTicket = null!;

    private readonly Dictionary<Node, Action?> callbacks = [];

    public void FlyTriviaTicket(Action? callback) => Fly(flyTriviaTicket, "flyKey.wav", callback);

    public void FlyLevel(Action? callback) => TimersManager.SetTimer(1, () => Fly(flyLevel, "flyKey.wav", callback));

    public void FlyWeb(Action? callback) => Fly(flyWeb, "flyHeart.wav", callback);

    public void FlyBlogCard(Art? img, Action? callback)
    {
        flyBlogCard.At("Fly/Fly_root/Piece1/Img_Mask/Img_Puzzle").Get<Picture>()!.Art = img;
        Fly(flyBlogCard, "fly_blog.wav", callback);
    }

    public void FlyTriviaTicketFinish() => Land(flyTriviaTicket, "Downkey.wav");

    public void FlyLevelFinish() => Land(flyLevel, "Downkey.wav");

    public void FlyWebFinish() => Land(flyWeb, "DownHeart.wav");

    public void FlyBlogCardFinish() => Land(flyBlogCard, "flyblog_down.wav");

    private void Fly(Node flight, string sound, Action? callback)
    {
        callbacks[flight] = callback;
        flight.Active = true;
        flight.Get<Animator>()!.Play("fly");
        PlaySound(sound);
    }

    private void Land(Node flight, string sound)
    {
        // The entry goes before the call, so a callback may start the same flight again without
        // losing its new entry.
        if (callbacks.Remove(flight, out var callback))
            callback?.Invoke();
        PlaySound(sound);
        // The node stays on for a moment after landing; if it has been sent off again by then, its
        // entry keeps it active.
        TimersManager.SetTimer(1, () => flight.Active = callbacks.ContainsKey(flight));
    }
}
