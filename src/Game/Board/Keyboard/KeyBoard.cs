namespace Tovel.Game;

/// <summary>The keys; the name of a value is the text that its key sends.</summary>
public enum KeyBoard
{
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete,
    Speech,
    Enter,
    Space,
}

/// <summary>What a key of the board's keyboard does.</summary>
public enum OneKeyType
{
    TextKey,
    DeleteKey,
    FunctionKey,
}

/// <summary>The states of a key of the board's keyboard.</summary>
public enum KeyStatus
{
    Normal,
    Ban,
}

/// <summary>The looks of a key, named like its clips.</summary>
public enum AnimStatus
{
    press,
    idle,
    disable,
}
