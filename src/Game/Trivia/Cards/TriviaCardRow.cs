namespace Tovel.Game;

/// <summary>Cards that lie face down. One may be turned over.</summary>
public sealed class TriviaCardRow : Component
{
    private const float LookSeconds = 1.5f;

    public TriviaCard[] cards = [];

    private Action<int>? chosen;
    private bool open;

    /// <summary>Deals the cards anew. The callback gets the place of the card that the player has turned over and looked at.</summary>
    public void Deal(IReadOnlyList<TriviaCardFace> faces, Action<int> chosen)
    {
        this.chosen = chosen;
        open = true;
        foreach (var (i, card) in cards.Index())
            card.Lay(faces[i]);
        PlaySound("trivia_choose_appear.wav");
    }

    public void Choose(int index)
    {
        if (!open)
            return;
        open = false;
        cards[index].Turn();
        PlaySound("trivia_choose_block.wav");
        After(LookSeconds, () => chosen?.Invoke(index));
    }
}

/// <summary>What a card shows once it is turned over.</summary>
public sealed record TriviaCardFace(string Word, string Picture, bool Heart = false);

/// <summary>A card that can be turned over.</summary>
public sealed class TriviaCard : Component
{
    public Animator animator = null!;
    public Label word = null!;
    public Picture picture = null!;
    public Node heart = null!;

    public void Lay(TriviaCardFace face)
    {
        word.Text = face.Word;
        picture.Art = Art.Named(face.Picture);
        heart.Active = face.Heart;
        animator.Play("lay");
    }

    public void Turn() => animator.Play("turn");
}
