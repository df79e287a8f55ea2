namespace Tovel.Game;

/// <summary>Where a banner is asked for.</summary>
public enum BannerCallPlace { None, Home, Classic, DailyCross, DailyTheme, OneWord, Elite, tilelevel }
