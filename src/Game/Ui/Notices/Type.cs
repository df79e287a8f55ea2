namespace Scripts_Game.Views;

/// <summary>The mode whose picture an <see cref="IconNotice"/> shows.</summary>
public enum Type { none, daily, oneWord, tournament, elite, turnTable, dailyCross }
